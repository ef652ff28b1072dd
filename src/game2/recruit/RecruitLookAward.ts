/*
 * Shows the prizes of one race with their chances, and the points held against the price of a
 * draw. The list is built once from the tables in `initData`, while `recvMsg` repaints only what
 * depends on the balance. A tap on the button hands over to `RecruitGradeService`, whose message
 * about the new balance is the one this panel listens for.
 */
import { MsgCMD } from '../../core/events.ts';
import { getInstance, getInstance2, registerView } from '../../core/registry.ts';
import { numberSetting } from '../../core/settings.ts';
import { Table } from '../../core/Table.ts';
import { TxtContents as T } from '../../core/texts.ts';
import type { Touch } from '../../engine/Node.ts';
import { PERCENT, showOdds } from '../../game/common/odds.ts';
import { fillIn } from '../../ui/TipsControl.ts';
import { paintEnough } from '../../ui/tools/paintEnough.ts';
import { smallPanel } from '../../ui/views/scenes.ts';

/** The awards of a race with their chances, one of which the player can get for points. */
export class RecruitLookAward extends smallPanel('Game2/RecruitGrade/RecruitLookAward')<number> {
  override initData(race: number): void {
    if (!race) {
      this.cost();
      return;
    }
    const rows = Table.findArrByObj('raceRecruitConfig', { race });
    // The fallback to 1 avoids dividing by zero when there are no rows or all weights are 0.
    const whole = rows.reduce((sum, row) => sum + row.probabilityText, 0) || 1;
    // Weights needn't add up to 100: with 1 and 3 the whole is 4, which gives 25 and 75, each
    // times `PERCENT`.
    const odds = rows.map(({ award, probabilityText }) => ({ award, num: (probabilityText * 100 * PERCENT) / whole }));
    showOdds(this.x_list, odds);
    // How many points a race recruit brings. Ours: the setting.
    this.x_gainLab.text = fillIn(T.RACE_POINTS_GAIN, [numberSetting('hero_recruit_race_integral')]);
    // Paints the balance already known, since no message may come while the panel opens.
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.RECRUITGRADE_CJ);
  }
  override recvMsg(): void {
    const grade = getInstance2('RecruitGradeService').getRaceGrade();
    const isReady = getInstance('RaceRecruitService').integralRed();
    // An unknown balance leaves the text blank instead of showing 0.
    this.x_num.text = grade ? `${grade.held}/${grade.price.points}` : '';
    paintEnough(this.x_num, isReady);
    this.x_red.visible = isReady;
  }
  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_btn) getInstance2('RecruitGradeService').draw(this.data);
  }
}
registerView('RecruitLookAward', RecruitLookAward);
