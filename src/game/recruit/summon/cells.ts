import { TxtContents as T } from '../../../core/texts.ts';
import { time } from '../../../core/timeFormats.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { sceneItem } from '../../../ui/views/scenes.ts';
import { showAward } from '../../common/AwardStrip.ts';
import { countdown } from '../../common/countdown.ts';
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
    const showRed = (): void => {
      this.x_red.visible = summon.getRed();
    };
    this.x_icon.skin = looks[kind].icon;
    this.x_name.text = titleOf(kind);
    this.x_select.visible = isChosen;
    showRed();
    countdown(this.x_time, summon.free_time, { format: time, ended: T.MIANFEI, onEnd: showRed });
    onTap(this.x_tabBtn, isChosen ? undefined : choose);
  }
}

/** An award for a number of draws. */
export class AntiHeavenWarSoulItem extends sceneItem('AntiHeavenWarSoul/AntiHeavenWarSoulItem')<
  CountAward & { tapped(): void }
> {
  override dataChange(step: CountAward & { tapped(): void }): void {
    showAward(this.x_icon, step.award);
    this.x_num.text = String(step.num);
    this.x_get.visible = step.state === 'claimed';
    this.x_select.visible = isClaimable(step);
    this.x_red.visible = isClaimable(step);
    onTap(this.x_awardBtn, step.tapped);
  }
}
