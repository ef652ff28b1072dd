/** The line-up of the infernal trial, in which one hero may be a friend's. */
import { getInstance } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { DeployInfo } from '../../../schema/types.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { FightCMD } from '../../battle/FightCMD.ts';
import { HeroDmblCMD } from '../../common/HeroDmblCMD.ts';
import type { HeroInfo } from '../../hero/HeroInfo.ts';
import { slotOf, type Team, type TeamFields } from '../../lineup/draft/team.ts';
import { npcSide } from '../../lineup/modes/enemies.ts';
import { defenceLineup } from '../../lineup/modes/owned.ts';
import { withLoan } from '../../lineup/modes/trials.ts';
import { MAIN_MACHINE, MAIN_TALISMANS } from '../../lineup/record.ts';
import { sendSave } from '../../lineup/sendSave.ts';
import { levelOf } from './levels.ts';

const SAVE_WITH_LOAN = 33366;
/** The number of this kind of line-up, to the server and to the lead character. */
export const INFERNAL_LINEUP = 9;

const UNSAVED: DeployInfo = {
  formationId: 0,
  formationMsg: '',
  heroRaceEffect: '',
  heroSupportId: 0,
  saveTalisman: MAIN_TALISMANS,
  dressAppliance: MAIN_MACHINE,
};

const KEY = HeroDmblCMD.HEROFJYJSL;
const trial = () => getInstance('LianYuTrialService');
const loanOf = () => trial().support.loan;

/** With the talismans and the machine of the main line-up, unless it has its own. */
export function savedRecord(): DeployInfo {
  const record = { ...UNSAVED, ...trial().deployModel };
  // Here an empty text says that no talismans were saved.
  return { ...record, saveTalisman: record.saveTalisman || MAIN_TALISMANS };
}

/** The reply to a line-up with a friend's hero names only his place: what was sent is the record. */
function save(fields: TeamFields, keep: (record: DeployInfo) => void, team: Team<HeroInfo>): Promise<boolean> {
  const hero = loanOf()?.hero;
  const slot = hero && slotOf(team, hero);
  if (!hero || !slot) {
    return getInstance('HeroDmblService').unifySaveMsg(KEY, fields, (record) => {
      keep(record);
      trial().setJieYongMsg('');
    });
  }
  const request = { ...fields, battleArray: `${slot}:${hero.heroId}` };
  return sendSave(SAVE_WITH_LOAN, request, ({ battleArray }) => {
    const { saveTalisman, dressAppliance } = savedRecord();
    keep({ ...UNSAVED, ...fields, saveTalisman, dressAppliance });
    trial().setJieYongMsg(battleArray);
    return true;
  });
}

export const infernalLineup = defenceLineup(KEY, {
  ...withLoan(loanOf, () => trial().battleArray),
  guardKey: KEY,
  talismanKind: INFERNAL_LINEUP,
  title: () => fillIn(T.INFERNAL_LEVEL, [trial().progress.levelToFight]),
  hasSupport: () => getInstance('HeroService').getSupportByFightType(FightCMD.LIANYUTRIAL),
  record: () => trial().deployModel && savedRecord(),
  store: (record) => trial().setDefenseMsg(record),
  send: save,
  enemy: () => npcSide(levelOf(trial().progress.levelToFight)?.npc ?? '', (id) => Table.get('yujieNpcConfig', id)),
  afterSave() {
    getInstance('ViewControl').removePanel('AdChallengeControl');
    getInstance('LianYuTrialBuffService').getBuffAndFightMsg();
  },
});
