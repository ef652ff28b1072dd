/** The trial of a new hero, who fights as in the codex. */
import { ActivityCMD } from '../../../src/ui/activity/ActivityCMD.ts';
import { atLogin } from '../../area.ts';
import { NEW_HERO } from '../activity/ids.ts';
import { announced } from '../activity/listing.ts';
import { everyone } from '../activity/runs.ts';

const HERO = 506;

export const { rows, pictures } = announced([
  {
    id: NEW_HERO,
    type: ActivityCMD.NEWCARDTAST,
    name: '新英试炼',
    word: '新英',
    sign: 'crossed-swords:fire',
    isFor: everyone,
  },
]);

atLogin(1000425, () => ({ heroId: HERO, activityId: NEW_HERO }));
