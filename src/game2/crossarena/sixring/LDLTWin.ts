/*
 * Fills the panel that ends a challenge: both players with their points, the seals of the single
 * fights, and the award. Everything is painted in initData from the outcome, and the later methods
 * read only fightType and isWin back from this.data. The confirm button goes through cost, which
 * closes the view before it calls FightControl, while removeViewHandler ends the background of the
 * same fight type.
 */
import { getInstance, getInstance2, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { family } from '../../../engine/family.ts';
import type { Touch } from '../../../engine/Node.ts';
import type { FightOutcome } from '../../../game/battle/fightTypes.ts';
import { closeByItself, endBackground } from '../../../game/battlestage/results/closing.ts';
import { addDb, DEFEAT, openStatistics, VICTORY } from '../../../game/battlestage/results/parts.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { paintEnough } from '../../../ui/tools/paintEnough.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { SERIES_SEALS } from '../../common/WangZuoFightView.ts';
import type { ChallengeResult } from './LDLTFightService.ts';
import { teamRowOf } from './npcs.ts';

/** The result of a challenge. */
export class LDLTWin extends smallPanel('Game2/LDLT/LDLTWin', { isName: false, isPlay: false })<FightOutcome> {
  override initData({ isWin, award, fightType, isQieChu, data }: FightOutcome): void {
    const { target, own, other } = data as ChallengeResult;
    const player = getInstance('UserDataModel');
    const lead = getInstance('LeadActorService');
    // Only a target with a negative user id gets a row here. For a real player it is null, so each
    // ?? below falls back to the values that came with the challenge.
    const row = teamRowOf(target.userId);
    addDb(isWin ? VICTORY : DEFEAT, this);
    this.x_head1.initHead(player.getMyHead(), player.dressHeadFrame);
    this.x_head2.initHead(
      lead.getHeadImage(row?.fashion ?? target.fashion, row?.sexid ?? target.sexId),
      target.frameId,
    );
    this.x_name1.text = player.petName;
    this.x_name2.text = row?.name ?? target.niceName;
    // The shown points are before plus change: 1420 and 30 give 1450 with "+30" beside it. A loss
    // brings its own minus sign, and a change of 0 reads "+0" and is painted as enough.
    for (const [n, { before, change }] of [[1, own] as const, [2, other] as const]) {
      this[`x_points${n}`].text = fillIn(T.LDLT_POINTS_NOW, [before + change]);
      this[`x_change${n}`].text = change < 0 ? change : `+${change}`;
      paintEnough(this[`x_change${n}`], change >= 0);
    }
    const { marks } = getInstance2('LDLTFightService').series;
    // There can be more seals than marks, so a seal without a mark gets the pending skin.
    for (const [i, seal] of family(this, 'x_win').entries()) seal.skin = SERIES_SEALS[marks[i] ?? 'pending'];
    this.x_list.show(award, { merge: true });
    this.x_noAward.visible = !award;
    if (isQieChu) closeByItself(this, fightType, this.x_title, this.x_autoLab);
  }

  override touchTapHandler({ target }: Touch): void {
    if (target === this.hitInfoBtn) openStatistics(this.data.fightType);
    if (target === this.btn) this.cost();
  }
  override cost(): void {
    this.costView();
    getInstance('FightControl').removeWinHandler(this.data.fightType, this.data.isWin);
  }
  override removeViewHandler(): void {
    endBackground(this.data.fightType);
  }
}
registerView('LDLTWin', LDLTWin);
