/*
 * Reports the machines, their core and its skills, gathered from three services that work side by
 * side.
 */
import { getInstance2 } from '../../src/core/registry.ts';
import { NOTHING } from '../../src/game2/machine/ApplianceInfo.ts';
import type { ClientBooks } from '../support/books.ts';

export const books: ClientBooks = {
  machines() {
    const [machines, core] = [getInstance2('ApplianceService'), getInstance2('ApplianceNucleusService')];
    // Drops machines whose equip string equals NOTHING. The launched list below starts from the
    // full list again, so a machine without equipment can still appear there.
    const used = machines.getAppInfoAll().filter((machine) => machine.getEquipStr() !== NOTHING);
    // Skills still at level 0 are left out.
    const learnt = core.getSkillList().filter(({ lv }) => lv > 0);
    return {
      machines: Object.fromEntries(used.map((it) => [it.id, `${it.getEquipStr()} ${it.getHeroStr()}`])),
      launched: machines
        .getAppInfoAll()
        .filter((machine) => machine.getActivateStage())
        .map(({ id }) => id)
        .sort((a, b) => a - b),
      core: core.nucleusLv,
      skills: Object.fromEntries(learnt.map(({ type, lv }) => [type, lv])),
      exp: getInstance2('ApplianceRecoverService').equipReExp,
    };
  },
};
