/*
 * Shows the dice board and plays a throw that BigRiskService has already credited. A throw arrives
 * as a Roll by message: the die rolls, the figure walks tile by tile, an event may pop up, and
 * then the page is redrawn from the service and the prize shown. These steps start one another
 * through tweens and animation handlers, while #roll marks the throw in progress and #at the place
 * where the figure is drawn. As the service already holds the final state, #at trails it until the
 * throw ends.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { ObjectPool } from '../../../core/ObjectPool.ts';
import { getInstance, getInstance2, makeView, registerView } from '../../../core/registry.ts';
import { TweenManager } from '../../../core/TweenManager.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Node } from '../../../engine/Node.ts';
import { showTimeLeft } from '../../../game/activity/page.ts';
import { showAward } from '../../../game/common/AwardStrip.ts';
import { costItems } from '../../../game/common/cost.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { Tools } from '../../../ui/Tools.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { type DB, DBCMD, DBManager } from '../../../ui/widgets/DB.ts';
import { Img } from '../../../ui/widgets/Img.ts';
import { boardTokens, dice, type Roll } from './BigRiskService.ts';
import { BigRiskView } from './BigRiskView.ts';
import { eventKind, isAlongRow, nextTile, START, standAt, TILE, TILES, tileCorner } from './ring.ts';

/** Ms for which the die lies still before the figure walks. */
const DIE_LIES = 500;
const STEP = { walk: 330, rest: 120 } as const;
const EVENT_SHOWN = 1000;
/** Ms after which an animation counts as over, in case it doesn't load or doesn't end. */
const LONGEST = 4000;
/** Where the tokens that fly off a tile begin, from the tile's middle. */
const FLIGHT = [
  [-30, 30],
  [10, 20],
  [60, 10],
  [30, 50],
  [20, -30],
] as const;

const board = () => getInstance2('BigRiskService');

/** The page of the dice board. */
export class BigRisk extends sceneView('Game2/BigRisk/BigRisk') {
  /**
   * Width from the layout, read before refreshTop first changes it; later widths are shares of it.
   */
  readonly #full = this.x_countProgressT.width;
  readonly #tiles: BigRiskView[] = [];
  #figure: DB | undefined;
  #at = START;
  /** The throw that is being shown. */
  #roll: Roll | undefined;

  override init(): void {
    this.x_tips.text = T.BIGRISK1;
    this.x_time1.text = `${T.HUODONGSHIJIAN}:`;
    showTimeLeft(this.x_time2, this.activityId);
    this.x_costIcon.skin = iconOfToken();
    onTap(this.x_target, () => getInstance('ViewControl').addSmallPanel(makeView('BigRiskAward')));
    onTap(this.x_namePlus1, () => board().numView(dice.ordinary));
    onTap(this.x_namePlus2, () => board().numView(dice.chosen));
    onTap(this.x_img1, () => board().chouqv(dice.ordinary));
    onTap(this.x_img2, () => this.#chooseNumber());
    onTap(this.x_ndjBg, () => this.#endEvent());
    this.initView();
  }
  override addViewHandler(): void {
    const { ACTIVITY_STATE, BIGRISK_YTOUZI, BIGRISK_REC, GOOD_NUM_REFRESH } = MsgCMD;
    this.addMessage(ACTIVITY_STATE, BIGRISK_YTOUZI, BIGRISK_REC, GOOD_NUM_REFRESH);
  }
  override removeViewHandler(): void {
    // The throw was credited when its answer came, so closing only drops the show. If isPlaying
    // stayed set, the service would go on refusing throws.
    this.#roll = undefined;
    board().isPlaying = false;
    // The figure has gone back to the pool.
    this.#figure = undefined;
  }
  /**
   * A full redraw in mid-throw would jump the figure to its final place, so ACTIVITY_STATE is
   * passed over while #roll is set; #end calls initView and makes up for it.
   */
  override recvMsg(...[cmd, data]: Received): void {
    if (cmd === MsgCMD.BIGRISK_YTOUZI) this.#play(data);
    else if (cmd === MsgCMD.GOOD_NUM_REFRESH) this.refreshTouZi();
    else if (cmd === MsgCMD.BIGRISK_REC) this.refreshTop();
    else if (!this.#roll) this.initView();
  }

  // ---- what stands on the page

  initView(): void {
    this.hidendjBox();
    this.refreshMap();
    this.refreshTouZi();
    this.refreshTop();
    this.#stand(board().place);
  }
  refreshTop(): void {
    const tokens = board().getTokens();
    const most = board().getMaxAwardInfo(board().getRound())?.num ?? 0;
    const next = board().getNextAward();
    this.x_targetRed.visible = board().getTargetRed();
    this.x_name1.text = next && next.round > board().getRound() ? T.BIGRISK2 : T.BIGRISK_LAST;
    this.x_propRT1.visible = next !== undefined;
    if (next) showAward(this.x_propRT1, next.award);
    // With 150 of 100 tokens the bar stays full while the label reads 150/100. Without a grand
    // prize, most is 0 and the bar is empty, which avoids a division by zero.
    this.x_countProgressT.width = most ? this.#full * Math.min(1, Math.max(0, tokens / most)) : 0;
    this.x_fntRunTime1.text = `${Math.max(0, tokens)}/${most}`;
  }
  refreshTouZi(): void {
    this.x_percent1.text = `x${Tools.digitalConversion(board().getDMXPropNum(dice.ordinary))}`;
    this.x_percent2.text = `x${Tools.digitalConversion(board().getDMXPropNum(dice.chosen))}`;
    this.x_img1Red.visible = board().getTouZiRed(dice.ordinary);
    this.x_img2Red.visible = board().getTouZiRed(dice.chosen);
  }
  refreshMap(): void {
    for (let tile = this.#tiles.length + 1; tile <= TILES; tile++) {
      const { x, y } = tileCorner(tile);
      this.#tiles.push(this.x_mapBox.addChild(new BigRiskView(tile)).pos(x, y));
    }
    for (const tile of this.#tiles) tile.refresh();
  }

  #chooseNumber(): void {
    if (board().isChouQv) TipsControl.show(T.BIGRISK_9);
    else getInstance('ViewControl').addSmallPanel(makeView('BigRiskTips'));
  }

  // ---- a throw: the die, the walk, and the event

  /** Shows a throw, whose outcome is credited already. If the one before still shows, it ends. */
  #play(roll: Roll): void {
    // The old throw's tweens must go first, or their callbacks would move the figure during the
    // new one. Its #end then never runs, so its prize is shown here.
    this.#clear();
    this.#roll?.prize.show();
    roll.prize.playOn(this);
    this.#roll = roll;
    board().isPlaying = true;
    this.#stand(roll.from);
    // A chosen 6 plays 'qijitouzi6', an ordinary 3 plays 'touzi3'.
    const action = `${roll.kind === dice.chosen ? 'qijitouzi' : 'touzi'}${roll.face}`;
    this.#show(this.x_effect2, 'BigRisk/DB/touzi.sk', action, (die) => {
      TweenManager.get(this.x_effect2)
        .wait(DIE_LIES)
        .call(() => {
          die.destroy();
          this.#walk(roll);
        });
    });
  }
  #clear(): void {
    for (const node of [this.x_effect1, this.x_effect2]) {
      TweenManager.removeByTarget(node);
      for (const child of [...node.children]) child.destroy();
    }
    TweenManager.removeByTarget(this.x_person);
    this.hidendjBox();
  }
  /** Plays an action once. */
  #show(holder: Node, path: string, action: string, ended: (figure: DB) => void): void {
    const figure = holder.addChild(DBManager.createDragonByName(path));
    // The completion handler and the timer both call end; whichever comes first wins and the other
    // does nothing.
    let isOver = false;
    const end = () => {
      if (isOver) return;
      isOver = true;
      // Must come before ended, which may start a new wait on the same holder; removing tweens
      // afterwards would cancel that wait and the throw would hang.
      TweenManager.removeByTarget(holder);
      ended(figure);
    };
    TweenManager.get(holder).wait(LONGEST).call(end);
    figure.setCompleteHandler(end);
    figure.play(action, false);
  }

  /**
   * Takes one step and calls itself after it, until #at equals roll.to. From 14 to 3 the steps are
   * 15, 16, 1, 2, 3. Tokens fly from a tile as the figure leaves it, and from the last one in
   * #arrive. A target of START isn't walked to.
   */
  #walk(roll: Roll): void {
    if (roll.to === START || this.#at === roll.to) {
      this.#arrive(roll);
      return;
    }
    const left = this.#at;
    const tile = nextTile(left);
    if (left !== START) this.#flyTokens(left, roll);
    this.#at = tile;
    this.#move(left, tile);
    TweenManager.get<Node>(this.x_person)
      .to(standAt(tile), STEP.walk)
      .wait(STEP.rest)
      .call(() => this.#walk(roll));
  }
  #arrive(roll: Roll): void {
    if (roll.to !== START) this.#flyTokens(roll.to, roll);
    // The service may have raised the tile's level when the answer came; the board shows it only
    // now that the figure has landed.
    this.refreshMap();
    this.#stand(this.#at);
    if (roll.event) this.#playEvent(roll);
    else this.#end();
  }
  #playEvent({ event }: Roll): void {
    this.x_ndjBg.visible = true;
    this.#show(this.x_effect1, 'BigRisk/DB/niudanji.sk', DBCMD.STAND, (machine) => {
      machine.setCompleteHandler(undefined);
      machine.play(DBCMD.STAND1);
      this.x_ndjBox.visible = true;
      const isOfTokens = event === eventKind.tokens;
      this.x_labndanji1.text = isOfTokens ? T.BIGRISK_7 : (T.BIGRISK_3[event] ?? '');
      this.x_labndanji2.text = isOfTokens ? T.BIGRISK_8 : '';
      this.x_imgndanji1.visible = isOfTokens;
      this.x_imgndanji1.skin = isOfTokens ? iconOfToken() : '';
      TweenManager.get(this.x_effect1)
        .wait(EVENT_SHOWN)
        .call(() => this.#endEvent());
    });
  }
  /** Ends the event's pop-up, after a while or at a tap. */
  #endEvent(): void {
    // A tap and the timer both lead here; whichever is second finds the pop-up hidden, so #end
    // runs once.
    if (!this.x_ndjBg.visible) return;
    this.#clear();
    this.#end();
  }
  hidendjBox(): void {
    this.x_ndjBg.visible = false;
    this.x_ndjBox.visible = false;
  }
  #end(): void {
    // Taken out before #roll is emptied, so that the prize can still be shown after the redraw.
    const { prize } = this.#roll ?? {};
    this.#roll = undefined;
    board().isPlaying = false;
    this.initView();
    prize?.show();
  }

  // ---- the figure

  #stand(place: number): void {
    this.#at = place;
    const { x, y } = standAt(place);
    this.x_person.pos(x, y);
    this.#figureOf().play('stand');
  }
  #move(from: number, to: number): void {
    const figure = this.#figureOf();
    // The figure faces the tile to which it goes.
    figure.scaleX = tileXOf(to) < tileXOf(from) ? -1 : 1;
    // From 3 to 4 plays 'move'; from 4 to 5, round the corner, plays 'move1'.
    figure.play(isAlongRow(from, to) ? 'move' : 'move1', false, true);
  }
  #figureOf(): DB {
    this.#figure ??= this.x_person.addChild(DBManager.createDragonByName('BigRisk/DB/dfwxiaren.sk'));
    return this.#figure;
  }

  /** Lets the tokens of a tile fly into the round's bar, except those of the tile where the throw began. */
  #flyTokens(tile: number, { from }: Roll): void {
    const row = board().tileAt(tile);
    // Cutting the 0 off '1:36:0' leaves '1:36:', so an award of '1:36:20' flies and one of
    // '7:22:1' doesn't. Only the first item of an award counts.
    if (tile === from || row?.isGive !== 1 || !row.award.startsWith(boardTokens(0).slice(0, -1))) return;
    const { x, y } = tileCorner(tile);
    const ring = this.x_ring;
    const swarm = ring.addChildAt(ObjectPool.pop(Img), ring.getChildIndex(this.x_person));
    swarm.pos(x + TILE.w / 2, y + TILE.h / 2);
    for (const [dx, dy] of FLIGHT) {
      const token = swarm.addChild(ObjectPool.pop(Img, iconOfToken()));
      token.pos(dx, dy).scale = 0.5;
    }
    const { x_costIcon: goal } = this;
    const middle = goal.localToGlobal({ x: goal.width / 2, y: goal.height / 2 });
    // The flight takes 200 + 200 + 500 = 900 ms, as long as two steps of 330 + 120 ms. It hangs on
    // the swarm itself, so neither the next step nor #clear stops it.
    TweenManager.get<Node>(swarm)
      .wait(200)
      .to({ scale: 1.2 }, 200)
      .to({ ...ring.globalToLocal(middle), scale: 0 }, 500)
      .call(() => ObjectPool.push(swarm));
  }
}
registerView('BigRisk', BigRisk);

const iconOfToken = (): string => costItems(boardTokens(1))[0]?.smallIcon ?? '';
const tileXOf = (place: number): number => standAt(place).x;
