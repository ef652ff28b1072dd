/*
 * Example data for the two skill pop-ups: the panel takes joined ids, the list takes talent rows
 * already looked up.
 */
import { Table } from '../../../core/Table.ts';
import { ascensionStep } from '../../../game/hero/ascension/pages.ts';
import type { Samples } from '../../../ui/views/samples.ts';

export const samples: Samples = {
  NewCardTastPanel: () => ({ skill: '9001#9002#9003', type: ascensionStep.half }),
  NewCardTastSkillTip: () => ({
    talentArr: Table.findArr('talentConfig', 'id', [9004, 9005]),
    type: ascensionStep.full,
  }),
};
