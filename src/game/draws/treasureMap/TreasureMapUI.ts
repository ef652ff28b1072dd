import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TweenManager } from '../../../core/TweenManager.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { family } from '../../../engine/family.ts';
import { Contents } from '../../../ui/Contents.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { itemType } from '../../bag/items/itemType.ts';
import { showAward } from '../../common/AwardStrip.ts';
import { canPay, costItems } from '../../common/cost.ts';
import { countdown, stopCountdown } from '../../common/countdown.ts';
import { PrizeRun } from '../../common/prizeRun.ts';
import { colouredLine } from '../../social/notice/colouredLine.ts';
import { NoticeView } from '../../social/notice/NoticeView.ts';
import { PLACES } from './mapBoard.ts';
import type { Find } from './TreasureMapService.ts';

/** How many places before the prize the frame becomes slow. */
const SLOW_PLACES = 5;
const pause = { fast: 10, calm: 100, slow: 500 } as const;
/** Ms until the next map is followed by itself, and how many of them the button counts down. */
const NEXT_AFTER = 6000;
const COUNTDOWN = 5000;
/** Ms until the board closes if the player has no further map. */
const CLOSE_AFTER = 1000;

const maps = () => getInstance('TreasureMapService');

/** The ms before each step of the frame. It flies round the board once, and then goes more slowly to the prize. */
export const paceTo =
  (target: number) =>
  (step: number, place: number): number => {
    if (step <= PLACES) return pause.fast;
    return target > SLOW_PLACES && place >= target - SLOW_PLACES ? pause.slow : pause.calm;
  };

/** The board on which a frame runs to the prize of a map. The prize is credited already. */
export class TreasureMapUI extends smallPanel('TreasureMap/TreasureMap')<Find> {
  readonly #icons = family(this, 'x_icon');
  readonly #names = family(this, 'x_name');
  readonly #run = new PrizeRun(this.x_choice, family(this, 'x_place'));
  /** The pop-up with the prize is open. */
  #isShown = false;

  override initData(find: Find): void {
    onTap(this.x_btn1, () => this.#again());
    onTap(this.x_btn2, () => this.cost());
    this.#start(find);
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.GONGXI_CLOSE);
    this.addMessage(MsgCMD.TREASUREMAP_AGAIN);
  }
  override recvMsg(...[cmd, data]: Received): void {
    if (cmd === MsgCMD.TREASUREMAP_AGAIN) {
      data.prize.playOn(this);
      this.#start(data);
    } else if (this.#isShown) this.#offerNext();
  }
  /** While the frame runs, no tap closes the board. */
  override showStrip(isTop: boolean): void {
    super.showStrip(isTop && !this.x_bg.visible);
  }

  #start(find: Find): void {
    this.#isShown = false;
    this.x_bg.visible = true;
    this.showStrip(false);
    this.x_btnBox.visible = false;
    for (const [i, icon] of this.#icons.entries()) {
      const award = find.awardShowArr[i]?.award ?? '';
      showAward(icon, award);
      this.#showName(i, award);
    }
    this.#run.startAt(0);
    const { muBiao: to } = find;
    this.#run.run({ to, least: PLACES + 1, pace: paceTo(to), ended: () => this.#stop(find) });
  }
  #showName(place: number, award: string): void {
    const label = this.#names[place];
    if (!label) return;
    const [prize] = costItems(award);
    label.text = prize?.name ?? '';
    label.color = Contents.nameColour(prize?.quality ?? 0);
  }
  #stop({ award, prize, recruitId }: Find): void {
    this.x_bg.visible = false;
    this.#isShown = true;
    prize.show();
    if (Table.get('sunvoFigureConfig', recruitId)?.show1 === 1) announceFind(award);
  }

  /** The next map is followed by itself, unless the player closes the board. */
  #offerNext(): void {
    this.#isShown = false;
    const { comPropId } = maps();
    const hasNext = canPay(`${comPropId}:${itemType.prop}:1`);
    this.x_btnBox.visible = true;
    this.x_btn1.visible = hasNext;
    if (hasNext) {
      const format = (left: number) => `${T.ZAIWAIYIGE}（${Math.min(left, COUNTDOWN) / 1000}${T.SECOND}）`;
      countdown(this.x_autoLab, TimeUtil.now() + NEXT_AFTER, { format, onEnd: () => this.#again() });
    } else {
      TweenManager.get(this)
        .wait(CLOSE_AFTER)
        .call(() => this.cost());
    }
  }
  #again(): void {
    stopCountdown(this.x_autoLab);
    this.x_autoLab.text = T.ZAIWAIYIGE;
    const { map } = maps();
    if (map) maps().useAward(map, true);
  }
}
registerView('TreasureMapUI', TreasureMapUI);

function announceFind(award: string): void {
  const { petName } = getInstance('UserDataModel');
  const thing = costItems(award)[0]?.name ?? '';
  const pieces = [T.HONGYUNDANGTOU, { place: petName }, T.TREASUREMAP0, { place: thing }, `，${T.TREASUREMAP1}`];
  NoticeView.refresh(colouredLine(pieces, 'bar'));
}
