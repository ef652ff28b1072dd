/** The one line-up of the star temple, for floors and bosses. */
import { getInstance2 } from '../../core/registry.ts';
import { Table } from '../../core/Table.ts';
import { TxtContents as T } from '../../core/texts.ts';
import { HeroDmblCMD } from '../../game/common/HeroDmblCMD.ts';
import { npcSide } from '../../game/lineup/modes/enemies.ts';
import { type OwnedMode, ownedLineup } from '../../game/lineup/modes/owned.ts';
import { teamTalismans } from '../../game/lineup/modes/talismans.ts';
import { keepRecord, sendSave } from '../../game/lineup/sendSave.ts';
import type { DeployInfo } from '../../schema/types.ts';

const SAVE_FABAO = 33870;
const SAVE_MSG = 33871;

const FLOOR = 1;

const temple = () => getInstance2('ZiWeiShenDianService');
const copy = () => getInstance2('ShenDianCopyService');
const boss = () => getInstance2('WjSdBossService');
const isFloor = (): boolean => copy().challengId === FLOOR;

const keep = (record: DeployInfo) => temple().team.storeOne(1, record);
const store = keepRecord(keep);
/** Takes only the talismans from the reply, which may lack the rest or be empty. Either way, the fight may begin. */
const saveSkill = (saveTalisman: string): Promise<boolean> =>
  sendSave(SAVE_FABAO, { saveTalisman }, ({ deployModel: saved }) => {
    if (saved) keep({ ...temple().deployModel, saveTalisman: saved.saveTalisman });
    return true;
  });

export const templeLineup: OwnedMode = ownedLineup({
  key: HeroDmblCMD.ZIWEISHENDIANTTACK,
  title: () => T.ZIWEISHANDIAN,
  record() {
    const { team, deployModel } = temple();
    // Until heroes are saved, the board shows those of the main line-up, but the temple's own talismans and machine.
    return team.isReady ? deployModel : { ...deployModel, formationId: 0 };
  },
  // The server wants the talismans again after the heroes.
  async send(fields) {
    const isSaved = await sendSave(SAVE_MSG, fields, store);
    return isSaved && saveSkill(temple().deployModel.saveTalisman);
  },
  enemy() {
    const row = isFloor() ? copy().getZWSDConfigById() : boss().getWJSDConfig();
    return npcSide(row?.npc ?? '', (id) => Table.get('zwsdNpcConfig', id));
  },
  talismans: teamTalismans((_, set) => saveSkill(set)),
  machine: { store: keep },
  afterSave: () => (isFloor() ? copy().startZWSDFight() : boss().startWJSDFight()),
});
