import { getInstance } from '../../../core/registry.ts';
import type { DeployInfo } from '../../../schema/types.ts';
import { HeroDmblCMD } from '../../common/HeroDmblCMD.ts';
import { attackLineup, defenceLineup } from '../../lineup/modes/owned.ts';
import { keepRecord, sendSave } from '../../lineup/sendSave.ts';

const SAVE_DEFENCE = 33652;
/** The number by which the server and the lead character's talismans know this line-up. */
export const POST_LINEUP = 17;

const posts = () => getInstance('OfficePostService');

export const postAttack = attackLineup(HeroDmblCMD.GZZDATTACK, {
  afterSave: () => posts().enterFight(),
});

const defence = {
  guardKey: HeroDmblCMD.HEROFJGZZD,
  talismanKind: POST_LINEUP,
  record: () => posts().deployModel,
  store: (record: DeployInfo) => posts().setDefenseMsg(record),
};
/** The line-up as one of the tabs of all defences. */
export const postDefenceTab = defenceLineup(HeroDmblCMD.GUANZHIZD, defence);
/** The line-up as the contest's screen opens it: the contest has a request of its own that saves it. */
export const postDefence = defenceLineup(HeroDmblCMD.GUANZHIZD, {
  ...defence,
  send: (team, store) => sendSave(SAVE_DEFENCE, { ...team, type: POST_LINEUP, activityNum: 0 }, keepRecord(store)),
});
