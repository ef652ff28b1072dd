/*
 * Describes the infernal trial to the shared line-up code as one `trialLineup` object. The title
 * and the enemies are functions, so each call reads the level to fight at that moment. `begin`
 * starts no battle by itself: it asks the buff service, which requests the fight.
 */
import { getInstance } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { FightCMD } from '../../battle/FightCMD.ts';
import { HeroDmblCMD } from '../../common/HeroDmblCMD.ts';
import { npcSide } from '../../lineup/modes/enemies.ts';
import { sendSave } from '../../lineup/sendSave.ts';
import { trialLineup } from '../shared/trialLineup.ts';
import { levelOf } from './levels.ts';

const SAVE_WITH_LOAN = 33366;
/** The number by which the server and the lead character's talismans know this line-up. */
export const INFERNAL_LINEUP = 9;

const trial = () => getInstance('LianYuTrialService');

export const infernalLineup = trialLineup({
  key: HeroDmblCMD.HEROFJYJSL,
  talismanKind: INFERNAL_LINEUP,
  fightType: FightCMD.LIANYUTRIAL,
  trial,
  sendWithLoan: (fields, saved) => sendSave(SAVE_WITH_LOAN, fields, saved),
  title: () => fillIn(T.INFERNAL_LEVEL, [trial().progress.levelToFight]),
  // For a level of 0 or less, such as `ALL_PASSED`, `levelOf` gives null and the side is built
  // from an empty text.
  enemy: () => npcSide(levelOf(trial().progress.levelToFight)?.npc ?? '', (id) => Table.get('yujieNpcConfig', id)),
  begin: () => getInstance('LianYuTrialBuffService').getBuffAndFightMsg(),
});
