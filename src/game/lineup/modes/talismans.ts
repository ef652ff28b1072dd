import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance, makeView } from '../../../core/registry.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { ownSlots } from '../../lead/actor/ownSet.ts';
import { TIP } from '../../lead/tips.ts';
import type { Talismans } from '../mode.ts';

/** Each team has a set of its own, which is saved apart from its heroes. `team` counts from 0. */
export const teamTalismans = (saveSkill: (team: number, set: string) => Promise<boolean>): Talismans => ({
  slots: ({ talismans }) => ownSlots(talismans),
  open({ team, teamIndex }) {
    const save = async (set: string) => {
      if (!(await saveSkill(teamIndex, set))) return;
      team.talismans = set;
      TipsControl.showById(TIP.talismansSaved);
      Message.send(MsgCMD.RUSH_TALIS_LOOK);
    };
    getInstance('ViewControl').addSmallPanel(makeView('LeadSkillPanel', { set: team.talismans, save }));
  },
});
