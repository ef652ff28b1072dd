import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, getInstance2, makeView } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { inBackground } from '../../../engine/background.ts';
import type { FightNpcInfo } from '../../../game/battle/core/FightNpcInfo.ts';
import type { CarriedMana } from '../../../game/battle/core/setup.ts';
import type { Camp } from '../../../game/battle/core/vocabulary.ts';
import { FightCMD } from '../../../game/battle/FightCMD.ts';
import type { FightReport } from '../../../game/battle/fightTypes.ts';
import { carriedMana } from '../../../game/common/carried.ts';
import { FightSeries, type SeriesSides } from '../../../game/common/FightSeries.ts';
import type { Replies, Requests, TxbwMatchingInfo } from '../../../schema/types.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { fighters } from './heroes.ts';
import { isDecided, nextPairing, type Pairing, type Survivor, standing } from './rules.ts';

const MATCH = 33565;
const REMATCH = 33566;
const TXBWFIGHT = 33568;
const report = { begin: 1, result: 2 } as const;

/** What the result of a match says. */
export interface MatchResult {
  isWin: boolean;
  /** Points gained. */
  integral: number;
  /** Of the run. */
  wins: number;
  losses: number;
  /** It was never fought to its end. */
  isForfeit: boolean;
}

/** Both teams of both sides. */
type Teams = Readonly<Record<'own' | 'enemy', readonly [first: string, second: string]>>;

const newMatch = {
  activityNum: 0,
  opponent: undefined as TxbwMatchingInfo | undefined,
  /** How often he was searched for again. */
  rematchNum: 0,
  /** Another one is being searched for. */
  isSearching: false,
  /** As they were saved when the match began. */
  teams: undefined as Teams | undefined,
  pairing: [1, 1] as Pairing,
  survivors: [] as readonly Survivor[],
  powerInfo: undefined as CarriedMana | undefined,
};

const service = () => getInstance2('TXBWService');
const fights = () => getInstance('FightControl');

/** A match of the draft relay: an opponent is found, and fought until one side has won two fights. */
export class RelayFights {
  readonly #state = playerData(() => ({
    ...newMatch,
    /** Who has won a match whose result the server hasn't confirmed yet; 0: nobody. */
    unreported: 0,
  }));

  readonly series: FightSeries = new FightSeries({
    fightType: FightCMD.TXBWFIGHT,
    length: () => (this.#haveSecondTeams ? 3 : 1),
    ask: () => this.#send({ type: report.begin }),
    report: (result) => this.tXBWFight(result),
  });

  get opponent(): TxbwMatchingInfo | undefined {
    return this.#state.opponent;
  }
  get rematchNum(): number {
    return this.#state.rematchNum;
  }
  /** The mana that the player brings from the last fight. */
  get powerInfo(): CarriedMana | undefined {
    return this.#state.powerInfo;
  }

  // ---- the opponent

  /** Back to the fight that the player has left. */
  openRunning(): boolean {
    const isRunning = fights().getFightService(FightCMD.TXBWFIGHT).isFighting;
    if (isRunning) fights().openFight(FightCMD.TXBWFIGHT);
    return isRunning;
  }
  match(activityNum: number): void {
    if (this.series.isRunning) TipsControl.show(T.TXBW_RUNNING);
    else SocketControl.send(MATCH, { activityNum }, this.mateEmenyCall, this);
  }
  mateEmenyCall({ matching, anewCount }: Replies[typeof MATCH], { activityNum }: Requests[typeof MATCH]): void {
    if (this.series.isRunning) return;
    Object.assign(this.#state, newMatch, { activityNum, rematchNum: anewCount });
    if (!matching) {
      TipsControl.show(T.TXBW_NOBODY);
      return;
    }
    this.#state.opponent = matching;
    getInstance('ViewControl').addSmallPanel(makeView('TXBWFightView'));
  }
  rematch(): void {
    const { activityNum, isSearching } = this.#state;
    if (this.series.isRunning || isSearching) return;
    this.#state.isSearching = true;
    SocketControl.send(REMATCH, { activityNum }, this.againMateEmenyCall, this, this.rematchFailed);
  }
  rematchFailed(reason: string): void {
    this.#state.isSearching = false;
    TipsControl.show(reason, true);
  }
  againMateEmenyCall({ matching }: Replies[typeof REMATCH]): void {
    this.#state.isSearching = false;
    this.#state.rematchNum++;
    if (matching) this.#state.opponent = matching;
    else TipsControl.show(T.TXBW_NOBODY);
    Message.send(MsgCMD.TXBW_MATEEMENY_SUCCESS);
  }

  /** The teams of the match that runs; before it, as they are saved now. */
  get teams(): Teams {
    if (this.#state.teams) return this.#state.teams;
    const { opponent, activityNum } = this.#state;
    const [first, second] = service().teamsOf(activityNum);
    return {
      own: [first.formationMsg, service().getOpenTeam2(activityNum) ? second.formationMsg : ''],
      enemy: [opponent?.team ?? '', opponent?.team1 ?? ''],
    };
  }
  get #haveSecondTeams(): boolean {
    const { own, enemy } = this.teams;
    return own[1] !== '' && enemy[1] !== '';
  }

  // ---- the fights

  /** Not while another opponent is on his way, whom the server would take for this one. */
  begin(): void {
    if (!this.opponent || this.series.isRunning || this.#state.isSearching) return;
    // What an earlier match has left unreported isn't this one's result.
    Object.assign(this.#state, { teams: undefined, unreported: 0 });
    this.series.start();
  }
  /** Only a report names a winner: who begins is refused once the activity has ended. */
  #send(fields: { type: number; winUserId?: number }): void {
    const { activityNum } = this.#state;
    if (fields.type === report.begin)
      SocketControl.send(TXBWFIGHT, { activityNum, ...fields }, this.beginFightCall, this, this.series.fail);
    else SocketControl.send(TXBWFIGHT, { activityNum, ...fields }, this.fightCall, this, this.series.leave);
  }
  beginFightCall({ combatSign }: Replies[typeof TXBWFIGHT], { activityNum }: Requests[typeof TXBWFIGHT]): void {
    service().change(activityNum, { combatSign, randomHeroMap: [] });
    this.#state.teams = this.teams;
    this.series.begin(this.#sides);
  }
  /** Who stands in the next fight. */
  get #sides(): SeriesSides {
    const { pairing, survivors } = this.#state;
    const { own, enemy } = this.teams;
    const left = (team: string | undefined, camp: Camp) => fighters(standing(team ?? '', camp, survivors));
    return { staged: [left(own[pairing[0] - 1], 0), left(enemy[pairing[1] - 1], 1)] };
  }

  /** A fight has ended: the next one follows at once, or the match is over. */
  tXBWFight({ winUserId }: FightReport): void {
    const { heroManager, winner = 1 } = fights().getFightService(FightCMD.TXBWFIGHT);
    const { marks } = this.series;
    if (isDecided(marks) || !this.#haveSecondTeams) {
      Object.assign(this.#state, { survivors: [], powerInfo: undefined, unreported: winUserId });
      this.#send({ type: report.result, winUserId });
      return;
    }
    this.#state.pairing = nextPairing(this.#state.pairing, winner === 0);
    this.#state.survivors = heroManager
      .getHerosByCampAndIsDead(winner, false, false)
      .map(({ data, camp, hp }) => ({ id: data.npcId ?? 0, camp, hp }));
    this.#state.powerInfo = carriedMana(heroManager.getUserByCamp(0));
    this.series.goOn(this.#sides);
  }
  /** The hit points that a unit has kept. */
  getTxbwInheritHp(camp: Camp, { npcId }: Readonly<FightNpcInfo>): number | undefined {
    return this.#state.survivors.find((it) => it.id === npcId && it.camp === camp)?.hp;
  }

  fightCall(reply: Replies[typeof TXBWFIGHT], { activityNum }: Requests[typeof TXBWFIGHT]): void {
    const { combatSign, victoryNum, failNum, integralNum, randomHeroMap, winUserId } = reply;
    const state = service().stateOf(activityNum);
    if (state?.combatSign !== 1) {
      // It was reported twice, since the first answer was late. Or the activity's next run has begun during the match,
      // which then counts for nothing.
      this.series.leave(T.huodongyijieshu);
      return;
    }
    const before = state.integralNum;
    const isWin = winUserId === getInstance('UserDataModel').user_id;
    const result: MatchResult = {
      isWin,
      integral: Math.max(0, integralNum - before),
      wins: victoryNum,
      losses: failNum,
      isForfeit: !this.#state.unreported,
    };
    Object.assign(this.#state, newMatch, { activityNum, unreported: 0 });
    service().change(activityNum, {
      combatSign,
      victoryNum,
      failNum,
      integralNum,
      randomHeroMap,
      refreshNum: 0,
    });
    if (this.series.isRunning) this.series.end(isWin, '', result);
    else fights().openWin(FightCMD.TXBWFIGHT, '', result);
  }

  /** A match that was begun and left is lost. One that was fought to its end is reported once more. */
  lookIsBooty(activityNum: number): void {
    if (this.series.isRunning || service().stateOf(activityNum)?.combatSign !== 1) return;
    const fields = { activityNum, winUserId: this.#state.unreported, type: report.result };
    // The game reports it, not the player: also right after a report that wasn't answered.
    inBackground(() => SocketControl.send(TXBWFIGHT, fields, this.fightCall, this));
  }

  /** The way back from the battle: to the event, and to the spoils. The event would lead back into a fight that runs. */
  goBack(): void {
    if (fights().getFightService(FightCMD.TXBWFIGHT).isFighting) return;
    const { activityNum } = this.#state;
    getInstance('ActivityControl').openByAcitvityId(activityNum);
    service().booty.open(activityNum);
  }
}
