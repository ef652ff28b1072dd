/*
 * Describes to the shared line-up board how the teams of a relay run are filled, saved and used.
 * openLineup builds this description for one activity and one purpose. The board takes heroes and
 * teams from TXBWService, and a save sends both teams to the server, whose reply updates the
 * service's state.
 */
import { getInstance, getInstance2 } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { heroLvSort, qualitySort } from '../../../game/lineup/draft/oneKey.ts';
import { TEAM_SIZE, writeTeam } from '../../../game/lineup/draft/team.ts';
import type { LineupMode } from '../../../game/lineup/mode.ts';
import { sendSave } from '../../../game/lineup/sendSave.ts';
import { TIP } from '../../../game/lineup/tips.ts';
import type { DraftedHero } from './heroes.ts';

const SAVE_MSG = 33563;

/** Why the board was opened. */
export const purpose = { adjust: 1, challenge: 2 } as const;
type Purpose = (typeof purpose)[keyof typeof purpose];

/**
 * Stands in for the second team when the board has only one, since the request carries fields for
 * both.
 */
const NOBODY = { formationId: 1, formationMsg: '' };
const service = () => getInstance2('TXBWService');

/** The line-up with the run's heroes, in one or two teams. Both are saved together, even if there is only one. */
const relayLineup = (activityNum: number, state: Purpose): LineupMode<DraftedHero> => ({
  title: () => T.TXBW_NAME,
  teamSizes: service().getOpenTeam2(activityNum) ? [TEAM_SIZE, TEAM_SIZE] : [TEAM_SIZE],
  hidesOtherTeams: true,
  // The sort by level comes last and so decides. Sorting is stable, so heroes that it ranks equal
  // keep their order by quality. Sorting in place is harmless, as the service builds a new array
  // for each call.
  pool: () => service().getLatestHeroInfo(activityNum).sort(qualitySort).sort(heroLvSort),
  records: () => service().teamsOf(activityNum),
  save(teams) {
    const [one, two = NOBODY] = teams.map(writeTeam);
    const fields = {
      activityNum,
      state,
      oneFormationId: one!.formationId,
      oneFormationMsg: one!.formationMsg,
      twoFormationId: two.formationId,
      twoFormationMsg: two.formationMsg,
    };
    return sendSave(SAVE_MSG, fields, ({ deploy1, deploy2 }) => {
      // A reply that lacks either team leaves the stored teams as they were.
      if (!deploy1 || !deploy2) return false;
      service().change(activityNum, { deploy1, deploy2 });
      return true;
    });
  },
  savedTip: TIP.saved,
  saveLabel: () => T.HERO_DMBL_LAB5,
  afterSave() {
    // The match starts only here, after the save, so the stored teams are already the new ones.
    if (state === purpose.challenge) service().fights.match(activityNum);
    else getInstance('ViewControl').removePanel('HeroDmblControl');
  },
});

export const openLineup = (activityNum: number, state: Purpose): void =>
  getInstance('ViewControl').addPanel('HeroDmblControl', relayLineup(activityNum, state));
