/*
 * Plugs the team arena into the game's shared systems as soon as the module is loaded, and exports
 * nothing. Pushes are routed by number to a named method of a registered service, the contest hub
 * gets callbacks for opening, red dot and lock, and the fight system gets one entry for live
 * matches and one for replays. Services are looked up inside callbacks, so each answer reflects
 * their state at the moment of the question and not at load.
 */
import { MsgCMD } from '../../core/events.ts';
import { getInstance } from '../../core/registry.ts';
import { TxtContents as T } from '../../core/texts.ts';
import { takeLogin, takePush } from '../../login/loginPushes.ts';
import { fillIn } from '../../ui/TipsControl.ts';
import { enterContest, openFromHub } from '../arena/hub/contests.ts';
import { FightCMD } from '../battle/FightCMD.ts';
import { enterFightType } from '../battle/fightTypes.ts';
import { seriesFights } from '../common/FightSeries.ts';
import { loadOnceOpen } from '../common/loadOnceOpen.ts';
import { replayResult } from '../common/replays.ts';
import { offerTalismanSave } from '../lead/actor/saves.ts';
import { offerLineup } from '../lineup/mode.ts';
import { TEAM_LINEUP, teamLineup } from './lineups.ts';
import { introduce } from './match/TeamArenaFighting.ts';
import type { MatchResult } from './match/TeamMatch.ts';

const BACKDROP = 'map3.jpg';

const team = () => getInstance('TeamArenaService');
const hall = () => getInstance('TeamArenaHallService');

takeLogin(() => getInstance('TeamArenaChatService').init());
// Both names are plain strings: they must equal the name under which the class is registered and
// the name of its method.
takePush(1000319, 'TeamArenaService', 'msgCall');
takePush(33629, 'TeamArenaChatService', 'chatCall');
takePush(33631, 'TeamArenaService', 'exitTteamCall');

// `getLock` returns the reason for the lock as text and "" when the arena is open, hence the
// negation.
loadOnceOpen(
  () => !team().getLock(),
  () => hall().fetchApplications(),
);

enterContest('teamArena', {
  open: () => getInstance('ViewControl').addPanel('TeamArenaControl'),
  hasRed: () => getInstance('TeamArenaAwardAndRankService').redHandler() || hall().redHandler(),
  events: [MsgCMD.TEAMARENA_AWARD, MsgCMD.TEAMARENA_ASKING, MsgCMD.TEAMARENA_MSG],
  lock: () => team().getLock(),
});

offerLineup(teamLineup);
// A saved line-up goes through the same method as the one in the login push, so `deployModel` and
// `HeroService` are both brought up to date.
offerTalismanSave(TEAM_LINEUP, { command: 33615, saved: (record) => team().setDefenseMsg(record) });

enterFightType(FightCMD.TEAMARENA, {
  name: () => T.TEAMARENA,
  backdrop: () => BACKDROP,
  isAlwaysAuto: true,
  ...seriesFights(() => team().match.series),
  winUserId: (isWin) => team().match.winnerId(isWin),
  hasForeignSupport: () => !team().match.isOwnFight,
  afterEntrance: introduce,
  // A fight without data gets no lines. A rank of 0 means none, so ranks of 0 and 12 are shown as
  // the words for no rank and 12.
  resultLines({ data }) {
    if (!data) return [];
    const { points, rank } = data as MatchResult;
    return [
      fillIn(T.TEAMARENA_POINTS, [...points]),
      fillIn(
        T.TEAMARENA_RANK,
        rank.map((it) => it || T.NO_RANK),
      ),
    ];
  },
  wayBack: () => openFromHub('TeamArenaControl'),
});

// Used by `TeamArenaWarReportService` for playback. The result comes from `replayResult` and not
// from `team().match`, which belongs to the live match.
enterFightType(FightCMD.TEAMARENA_RECORD, {
  name: () => T.TEAMARENA,
  backdrop: () => BACKDROP,
  ...replayResult(),
  wayBack: () => openFromHub('TeamArenaControl'),
});
