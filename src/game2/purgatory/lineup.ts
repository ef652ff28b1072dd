/** The line-up of the camp trial: some heroes have to be of the open camp, and one may be a friend's. */
import { getInstance2 } from '../../core/registry.ts';
import { Table } from '../../core/Table.ts';
import { TxtContents as T } from '../../core/texts.ts';
import { FightCMD } from '../../game/battle/FightCMD.ts';
import { HeroDmblCMD } from '../../game/common/HeroDmblCMD.ts';
import { campConditions } from '../../game/lineup/modes/conditions.ts';
import { npcSide } from '../../game/lineup/modes/enemies.ts';
import { withLoan } from '../../game/lineup/modes/trials.ts';
import { SUPPORT_SLOT } from '../../game/lineup/record.ts';
import { sendSave } from '../../game/lineup/sendSave.ts';
import { trialLineup } from '../../game/purgatory/shared/trialLineup.ts';
import { fillIn, TipsControl } from '../../ui/TipsControl.ts';
import { levelOf, levelWords } from './camps.ts';
import { getFiveHero } from './candidates.ts';

const SAVE_WITH_LOAN = 33396;
/** The number by which the server and the lead character's talismans know this line-up. */
export const CAMP_LINEUP = 12;

const trial = () => getInstance2('LianYuTrialCampService');
const nowLevel = () => trial().campInfo?.getNowLevelId() ?? 0;
const loanOf = () => trial().support.loan;
const { maySave } = withLoan(loanOf, () => trial().team.battleArray);

export const campLineup = trialLineup({
  key: HeroDmblCMD.HEROFJZYSL,
  talismanKind: CAMP_LINEUP,
  fightType: FightCMD.LIANYUTRIAL_CAMP,
  trial,
  sendWithLoan: (fields, saved) => sendSave(SAVE_WITH_LOAN, fields, saved),
  title: () => levelWords(nowLevel()),
  conditions: campConditions,
  candidates(heroes, isSupport) {
    const { id: camp = 0, race = '' } = trial().campInfo ?? {};
    const limit = trial().campInfo?.getHeroLimited() ?? 0;
    const kept = isSupport ? undefined : heroes.find((hero) => hero.isMy && hero.getPosition() === SUPPORT_SLOT);
    const chosen = getFiveHero(heroes, { camp, limit, loan: loanOf(), isSupport, kept });
    if (!chosen.heroArr.length) TipsControl.show(fillIn(T.LIANYUTRIALCAMP8, [limit, race]));
    return chosen;
  },
  maySave: (teams) => maySave?.(teams) !== false && teams.every(iGetToLimitation),
  enemy: () => npcSide(levelOf(nowLevel())?.npc ?? '', (id) => Table.get('raceNpcConfig', id)),
  begin: () => getInstance2('LianYuTrialCampBuffService').getBuffAndFightMsg(),
});

/** Whether a team has enough heroes of the camp. If not, the player is told so. */
function iGetToLimitation(team: Parameters<typeof campConditions>[0]): boolean {
  const isMet = campConditions(team).every((condition) => condition.isMet);
  const { race = '' } = trial().campInfo ?? {};
  if (!isMet) TipsControl.show(fillIn(T.LIANYUTRIALCAMP8, [trial().campInfo?.getHeroLimited() ?? 0, race]));
  return isMet;
}
