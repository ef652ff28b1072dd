/*
 * Fills the tabs of the summon screen and the cells of awards for a number of draws. A tab asks
 * its summon for the red dot, the opening and the free draw, and a countdown keeps it current.
 * Award cells share `showCountAward`, which works on whatever cell has the needed nodes; the
 * war-soul cell calls it first and then restricts the red dot.
 */
import { TxtContents as T } from '../../../core/texts.ts';
import { time } from '../../../core/timeFormats.ts';
import type { Label } from '../../../engine/Label.ts';
import type { Node } from '../../../engine/Node.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { sceneItem } from '../../../ui/views/scenes.ts';
import type { PublicIconUi } from '../../bag/icon/PublicIconUi.ts';
import { showAward } from '../../common/AwardStrip.ts';
import { countdown } from '../../common/countdown.ts';
import { untilTold } from '../../common/untilTold.ts';
import { type CountAward, isClaimable } from './countAwards.ts';
import { type SummonKind, summonOf } from './kinds.ts';
import { looks, titleOf } from './looks.ts';

interface Tab {
  kind: SummonKind;
  isChosen: boolean;
  choose(): void;
}

/** A tab of the summon screen, with the time until its next free draw. */
export class RecruitMountListUI1 extends sceneItem('RecruitMount/RecruitMountList')<Tab> {
  override dataChange({ kind, isChosen, choose }: Tab): void {
    const summon = summonOf(kind);
    // Runs now and again when the countdown ends, since the dot may change once the free draw is
    // due.
    const showRed = (): void => {
      this.x_red.visible = summon.getRed();
    };
    this.x_icon.skin = looks[kind].icon;
    this.x_name.text = titleOf(kind);
    this.x_select.visible = isChosen;
    showRed();
    // Compared with `false`, because the field is absent for draws that are always open; a plain
    // negation would call those closed.
    const isClosed = summon.isNowOpen === false;
    const ended = isClosed ? T.WEIKAIQI : summon.free.isThere ? T.MIANFEI : '';
    // A closed summon gets 0 instead of its free time, so that the words for closed appear rather
    // than a running clock.
    countdown(this.x_time, isClosed ? 0 : summon.free_time, { format: time, ended, onEnd: showRed });
    untilTold(() => summon.told.isKnown, this.x_time);
    onTap(this.x_tabBtn, isChosen ? undefined : choose);
  }
}

interface CountAwardNodes {
  x_icon: PublicIconUi;
  x_num: Label;
  x_get: Node;
  x_select: Node;
  x_red: Node;
  x_awardBtn: Node;
}
/** Fills a cell made of `countAward`. */
export function showCountAward(cell: CountAwardNodes, step: CountAward, tapped: () => void): void {
  showAward(cell.x_icon, step.award);
  cell.x_num.text = String(step.num);
  cell.x_get.visible = step.state === 'claimed';
  cell.x_select.visible = isClaimable(step);
  cell.x_red.visible = isClaimable(step);
  // Bound in every state, also for awards claimed or out of reach, so `tapped` has to decide what
  // a tap may do.
  onTap(cell.x_awardBtn, tapped);
}

type ShownAward = CountAward & {
  /** Whether the war-soul draw is open. While it is closed, its awards can't be claimed. */
  isOpen: boolean;
  tapped(): void;
};

/** An award for a number of draws. */
export class AntiHeavenWarSoulItem extends sceneItem('AntiHeavenWarSoul/AntiHeavenWarSoulItem')<ShownAward> {
  override dataChange(step: ShownAward): void {
    showCountAward(this, step, step.tapped);
    // `&&=` can turn the dot off but never on, so it must follow the call above, which sets it.
    // The selection mark stays visible for a claimable award even while the draw is closed.
    this.x_red.visible &&= step.isOpen;
  }
}
