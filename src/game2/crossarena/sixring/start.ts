/*
 * Connects the six-ring arena to the rest of the game when it is loaded: login requests, the way
 * to its tickets, its tabs, its place in the contest hub, its lineup and two fight types. The
 * entries hand over functions, so the services are looked up when one is called and not during
 * loading. A live challenge takes its fights from the series, a replay takes them from the
 * replays; both return through wayBack.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, getInstance2, makeView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { enterContest } from '../../../game/arena/hub/contests.ts';
import { addWay } from '../../../game/bag/pack/ways.ts';
import { FightCMD } from '../../../game/battle/FightCMD.ts';
import { enterFightType } from '../../../game/battle/fightTypes.ts';
import { seriesFights } from '../../../game/common/FightSeries.ts';
import { loadOnceOpen } from '../../../game/common/loadOnceOpen.ts';
import { replayResult, type Winner } from '../../../game/common/replays.ts';
import { offerLineup } from '../../../game/lineup/mode.ts';
import { takeLogin } from '../../../login/loginPushes.ts';
import { offerTabs } from '../../../ui/offers.ts';
import { WangZuoFightView } from '../../common/WangZuoFightView.ts';
import { defenceTeams } from './lineups.ts';
import { setType } from './teams.ts';

const BACKDROP = 'map3.jpg';

const season = () => getInstance2('LDLTService');
const fights = () => getInstance2('LDLTFightService');

takeLogin(() => season().getMsg());
// The podium data is requested only once the arena is no longer locked.
loadOnceOpen(
  () => !season().getLock(),
  () => season().getRongYao(),
);

// The six-ring arena is the source of its tickets, and of the medals that its shop takes.
addWay(4001, () => season().openViewLDLT());

offerTabs(
  'sixRings',
  { control: 'LDLTFightPanelControl', btn: 'Ldlt/ldlt_tab1' },
  { control: 'LDLTRankControl', btn: 'Ldlt/ldlt_tab2' },
  { control: 'LDLTsjAwardControl', btn: 'Ldlt/ldlt_tab3' },
  { control: 'LDLTsjryControl', btn: 'Ldlt/ldlt_tab4' },
);

enterContest('sixRings', {
  open: () => season().openViewLDLT(),
  status: () => season().getTimeStrLDLT(),
  told: () => season().told,
  hasRed: () => season().redAllLDLT(),
  events: [MsgCMD.LDLT_MSG, MsgCMD.LDLT_RECBOX, MsgCMD.LDLT_ZAN, MsgCMD.LDLT_TOPTHREE],
  lock: () => season().getLock(),
});

// One offer is enough for attack and defence: they have the same key, and a machine's reply says which it is for.
offerLineup(defenceTeams);

/**
 * The hub's panel is added before the arena opens. The fight type is passed on so that
 * openViewLDLT knows from which fight the player returns.
 */
function wayBack(fightType: number): void {
  getInstance('ViewControl').addPanel('ChallengeControl');
  season().openViewLDLT(fightType);
}

enterFightType(FightCMD.LIUDAOLEITAI, {
  name: () => T.LDLT_NAME,
  backdrop: () => BACKDROP,
  // A missing enemy counts as id 0 and so not as a computer player; an id such as -1 does.
  enemiesAreNpcs: (enemy) => (enemy?.userId ?? 0) < 0,
  ...seriesFights(() => fights().series, { lineup: (team) => fights().sets[setType.attack].recordOf(team) }),
  overlay: () => new WangZuoFightView(fights().series),
  // The outcome's own isWin is replaced by that of the series, since a player can lose the last
  // fight and still win the challenge. It must stand after the spread, or the outcome would
  // overwrite it.
  openResult(outcome) {
    const result = makeView('LDLTWin', { ...outcome, isWin: fights().series.isWon });
    getInstance('ViewControl').addSmallPanel(result, -1, false, true);
    return true;
  },
  wayBack: () => wayBack(FightCMD.LIUDAOLEITAI),
});

/** The winner of a replayed challenge, whom its report names. He may have lost the last fight. */
function winnerOfReport(): Winner | undefined {
  // Without a record all three values are undefined, and the function returns undefined instead of
  // a winner.
  const { atkUser, defUser, winUserId } = fights().tempRecordPlay ?? {};
  const winner = [atkUser, defUser].find((it) => it?.userId === winUserId);
  return winner && { userId: winner.userId, name: winner.petName };
}

enterFightType(FightCMD.LIUDAOLEITAI_RECORD, {
  name: () => T.LDLT_NAME,
  backdrop: () => BACKDROP,
  ...replayResult(winnerOfReport),
  // Each call moves on to the next fight of the report being replayed.
  report: () => fights().replays.next(),
  wayBack: () => wayBack(FightCMD.LIUDAOLEITAI_RECORD),
});
