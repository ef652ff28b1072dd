/*
 * Draws the boss scene from what ServerBossService holds and lets the player start a fight there.
 * Opening it asks the server for the scene and the first page of the ranking. The replies change
 * the service, which sends messages, and `recvMsg` then redraws the part concerned. A blow by
 * another player goes through `playerStart`, which runs the walk, the strike and the damage number
 * one after the other. The view itself keeps just the onlookers' slots and the toggle that hides
 * them, and `init` has to build the slots before `refensh` fills them.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { getInstance, makeView, register, registerView } from '../../../core/registry.ts';
import { TweenManager } from '../../../core/TweenManager.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { time } from '../../../core/timeFormats.ts';
import type { Node, Point, Touch } from '../../../engine/Node.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { Tools } from '../../../ui/Tools.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { DBCMD } from '../../../ui/widgets/DB.ts';
import { FntCMD } from '../../../ui/widgets/FntCMD.ts';
import { FightCMD } from '../../battle/FightCMD.ts';
import { countdown } from '../../common/countdown.ts';
import { EarlyTap } from '../../common/EarlyTap.ts';
import { nameWithServer } from '../../common/rankRow.ts';
import { untilTold } from '../../common/untilTold.ts';
import { showRules } from '../../lead/showLead.ts';
import { mainLineup } from '../../lineup/modes/owned.ts';
import { huntLineup } from './lineup.ts';
import { ServerBossPlayerUI } from './ServerBossPlayerUI.ts';
import { type Hunter, ONLOOKERS } from './ServerBossService.ts';
import { openHuntShop } from './ServerBossShopService.ts';

/** Where the other players stand when they strike, each a little lower than the one before. */
const STRIKING = { x: 360, y: 400, step: 10 } as const;
const WALK_MS = 1000;
/** Where the number of the damage pops up, over the boss. */
const WOUND = { x: 520, y: 500 } as const;
/**
 * Drawn while the table has no row, or no action, for the current boss.
 */
const UNKNOWN_BOSS = 'image/mount/mountimage1_2.sk';
const HIT = 'hit';
const NOBODY = '---';

const bosses = () => getInstance('ServerBossService');
const fights = () => getInstance('FightControl');

/**
 * One slot for another player. `place` is where the box rests and returns to after a blow, `who`
 * is undefined while the slot is empty, and `isStriking` holds from the start of the walk to the
 * end of the strike.
 */
interface Onlooker {
  box: Node;
  place: Point;
  figure: ServerBossPlayerUI;
  who: Hunter | undefined;
  isStriking: boolean;
}

/** The cross-server boss with the players who hunt him, whose blows everybody sees. */
export class ServerBossFightUI extends sceneView('ServerBoss/ServerBossFight') {
  /**
   * The index is the number of the slot, and it also sets the height at which the figure strikes:
   * slot 3 strikes at y = 400 + 10 * 3 = 430.
   */
  #others: readonly Onlooker[] = [];
  /** Taps on the fight button wait for the boss's level, which decides the enemies. */
  readonly #tap = new EarlyTap(this, () => ({ isKnown: bosses().bossLv > 0, ask: () => bosses().getEnterMsg() }));
  #showsOthers = true;

  override init(): void {
    const hit = () => this.#shakeBoss();
    new ServerBossPlayerUI(this.x_player, hit).init(bosses().getPlayer());
    this.x_name.text = getInstance('UserDataModel').petName;
    // Built once, because the resting places are read from the boxes. At a later init a box may be
    // standing in front of the boss, and that spot would be taken for its place.
    if (!this.#others.length)
      this.#others = Array.from({ length: ONLOOKERS }, (_, slot) => this.#onlooker(slot as 0, hit));
    this.#showsOthers = true;
    untilTold(() => bosses().bossLv > 0, this.x_bossLv);
    untilTold(() => bosses().rankArr.isTold, this.x_standings);
    this.refensh();
    this.rankRefresh();
  }
  /**
   * The literal type lets the compiler resolve names such as `x_playBox5` to fields. It has to
   * cover 0 to ONLOOKERS - 1.
   */
  #onlooker(slot: 0 | 1 | 2 | 3 | 4 | 5, hit: () => void): Onlooker {
    const box = this[`x_playBox${slot}`];
    const figure = new ServerBossPlayerUI(this[`x_player${slot}`], hit);
    return { box, place: { x: box.x, y: box.y }, figure, who: undefined, isStriking: false };
  }

  override addViewHandler(): void {
    this.addMessage(
      MsgCMD.SERVERBOSS_MSG,
      MsgCMD.SERVERBOSS_ENTER_MSG,
      MsgCMD.SERVERBOSS_RANKMSG,
      MsgCMD.SERVER_BOSS_HURT,
      MsgCMD.SERVER_BOSS_DEAD,
    );
    this.#enter();
  }
  #enter(): void {
    bosses().getEnterMsg();
    bosses().getRankMsg();
  }
  override recvMsg(...[event, data]: Received): void {
    // The state of the hunt has changed, for instance because the day's hunt is over, so the scene
    // and the ranking are asked for again. Their replies arrive as the ENTER and RANK messages,
    // which only redraw, so this doesn't go round in circles.
    if (event === MsgCMD.SERVERBOSS_MSG) this.#enter();
    else if (event === MsgCMD.SERVERBOSS_RANKMSG) this.rankRefresh();
    else if (event === MsgCMD.SERVER_BOSS_HURT) this.playerStart(data.userId, data.num);
    else if (event === MsgCMD.SERVER_BOSS_DEAD) this.#showLevel();
    else this.refensh();
  }

  // ---- the boss and the players

  refensh(): void {
    const { boss, time: end } = bosses();
    this.x_boss.setInfo(0, 0, 0, 0, 0, 1, 0, boss?.action || UNKNOWN_BOSS);
    // The boss is mirrored. Without `Math.abs`, every second redraw would turn him back.
    this.x_boss.scaleX = -Math.abs(this.x_boss.scaleX);
    this.x_bossName.text = boss?.name ?? NOBODY;
    this.#showLevel();
    this.x_numLab.text = bosses().getChallengeNum();
    this.x_red.visible = bosses().getRed();
    countdown(this.x_timeLab, end, { format: time });
    // The array has an entry for each slot, undefined where nobody stands, so slots that have
    // become empty are cleared too.
    for (const [slot, who] of bosses().getPlayerArr().entries()) this.#place(slot, who);
    this.#showOthers();
  }
  /**
   * Also called alone when the boss dies, as that message changes nothing but his level.
   */
  #showLevel(): void {
    this.x_bossLv.text = `Lv${bosses().bossLv} `;
  }
  #place(slot: number, who: Hunter | undefined): void {
    const other = this.#others[slot]!;
    // A walk that is still under way would otherwise go on moving the box after it is put back.
    TweenManager.removeByTarget(other.box);
    other.box.pos(other.place.x, other.place.y);
    // The flag is reset here because a walk that was removed no longer gets to the callback that
    // clears it, and the slot would ignore all later blows.
    Object.assign(other, { who, isStriking: false });
    this[`x_name${slot as 0}`].text = who?.userName ?? '';
    if (who) other.figure.init(who);
  }
  #showOthers(): void {
    for (const { box, who } of this.#others) box.visible = this.#showsOthers && who !== undefined;
    this.x_yinCang.label = this.#showsOthers ? T.YINCANGQITAWANJIA : T.XIANSHIGQITAWANJIA;
  }

  /** Another player's blow: he walks up, strikes once and goes back. */
  playerStart(userId: number, damage: number): void {
    // A blow isn't shown if its player has no slot, or if his last one is still running; blows
    // aren't queued.
    const slot = this.#others.findIndex(({ who }) => who?.userId === userId);
    const other = this.#others[slot];
    if (!other || other.isStriking) return;
    const { box, place, figure } = other;
    other.isStriking = true;
    figure.moveStart();
    TweenManager.get(box)
      .to({ x: STRIKING.x, y: STRIKING.y + STRIKING.step * slot }, WALK_MS)
      .call(() =>
        figure.atkStart(() => {
          // This runs when the attack animation is complete. The box jumps back without walking,
          // and the number appears now, whereas the boss already shook at the skeleton's blow
          // event.
          other.isStriking = false;
          box.pos(place.x, place.y);
          this.showNum(`-${damage}`, WOUND.x, WOUND.y);
        }),
      );
  }
  #shakeBoss(): void {
    const { user } = this.x_boss;
    user?.setCompleteHandler(() => {
      // Removed first, so that the end of the standing animation doesn't call it again.
      user.setCompleteHandler(undefined);
      user.play(DBCMD.STAND);
    });
    user?.play(HIT, false);
  }
  /** Lets a number pop up with its middle at a point, and drift away. */
  showNum(text: string, x: number, y: number): void {
    // All blows share this one box, so a new number replaces one that is still drifting. The whole
    // run takes 24 + 72 + 48 + 312 + 48 = 504 ms.
    const box = this.x_hurtBox;
    this.x_fntRunTime.rushFntHBox(box, text, FntCMD.FIGHT_CRIT, 'middle');
    TweenManager.removeByTarget(box);
    // The last run left the box hidden, half transparent and shrunk, so everything it changed is
    // set anew.
    Object.assign(box, { x, y, scale: 0, alpha: 1, visible: true });
    TweenManager.get(box)
      .to({ scale: 2.4 }, 24)
      .to({ scale: 0.65 }, 72)
      .to({ scale: 1 }, 48)
      .to({ scale: 0.85 }, 312)
      .to({ scale: 0.5, alpha: 0.4, x: x + 50, y: y - 12 }, 48)
      .call(() => {
        box.visible = false;
      });
  }

  // ---- the ranking

  rankRefresh(): void {
    const { myInfo } = bosses();
    const { petName: name, serverId } = getInstance('UserDataModel');
    const best = bosses().getThreeRank();
    // Names and damage are two separate texts of three lines each. A rank without a player still
    // gets its line, `---` here and 0 there, so that the rows stay level.
    this.x_rankName.text = best.map((row) => (row ? nameWithServer(row) : NOBODY)).join('\n');
    this.x_hurt.text = best.map((row) => Tools.digitalConversion(row?.rankNum ?? 0)).join('\n');
    this.x_myRank.text = myInfo.rank ? String(myInfo.rank) : T.NO_RANK;
    this.x_myName.text = nameWithServer({ serverId, name });
    this.x_myHurt.text = Tools.digitalConversion(myInfo.rankNum);
  }

  override touchTapHandler({ target }: Touch): void {
    const views = getInstance('ViewControl');
    if (target === this.x_fight) this.#fight();
    else if (target === this.x_explain) showRules(T.SERVERBOSS_RULES);
    else if (target === this.x_rankAward || target === this.x_rankBg) views.addSmallPanel(makeView('ServerBossRankUI'));
    else if (target === this.x_dmbl) views.addPanel('HeroDmblControl', mainLineup);
    else if (target === this.x_shop) openHuntShop();
    else if (target === this.x_yinCang) {
      // This changes visibility alone. Hidden players go on striking, and the numbers of their
      // blows still pop up.
      this.#showsOthers = !this.#showsOthers;
      this.#showOthers();
    }
  }
  #fight(): void {
    // The order matters: a running fight can be opened again even if the hunt has ended or the
    // attacks are used up meanwhile. Only a new fight needs time, an attack left and a known
    // level.
    if (fights().getFightService(FightCMD.SERVER_BOSS).isFighting) fights().openFight(FightCMD.SERVER_BOSS);
    else if (bosses().isOver) TipsControl.show(`${T.YIJIESHU}！`);
    else if (!bosses().getChallengeNum()) TipsControl.show(T.TIAOZHANCISHUBUZU);
    else this.#tap.take(() => getInstance('ViewControl').addPanel('AdChallengeControl', huntLineup));
  }
}
registerView('ServerBossFightUI', ServerBossFightUI);

export class ServerBossFightControl extends BaseControl<ServerBossFightUI> {
  constructor() {
    super('ServerBossFightUI', 11);
  }
}
register('ServerBossFightControl', ServerBossFightControl);
