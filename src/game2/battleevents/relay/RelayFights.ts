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

/** The result of a match, for its pop-up. */
export interface MatchResult {
  isWin: boolean;
  /** Points gained. */
  integral: number;
  /** Wins and losses in the run so far. */
  wins: number;
  losses: number;
  /** The match was lost because it wasn't fought to its end. */
  isForfeit: boolean;
}

/** The two teams of each side. */
type Teams = Readonly<Record<'own' | 'enemy', readonly [first: string, second: string]>>;

const newMatch = {
  activityNum: 0,
  opponent: undefined as TxbwMatchingInfo | undefined,
  /** How often the player has asked for another opponent. */
  rematchNum: 0,
  /** Another opponent is being searched for. */
  isSearching: false,
  /** The teams as they were saved when the match began. */
  teams: undefined as Teams | undefined,
  pairing: [1, 1] as Pairing,
  survivors: [] as readonly Survivor[],
  powerInfo: undefined as CarriedMana | undefined,
};

const service = () => getInstance2('TXBWService');
const fights = () => getInstance('FightControl');

/** A match of the draft relay against one opponent: the best of three fights, or one if a side has no second team. */
export class RelayFights {
  readonly #state = playerData(() => ({
    ...newMatch,
    /** The winner of a match whose result the server hasn't confirmed yet; undefined if there is no such match. */
    unreported: undefined as number | undefined,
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
  /** The mana that the player has kept from the last fight. */
  get powerInfo(): CarriedMana | undefined {
    return this.#state.powerInfo;
  }

  // ---- the opponent

  /** Opens the fight that runs. False if there is none. */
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

  /** The teams of the match that runs. Before a match, those that are saved now. */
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

  /** Begins the match, unless another opponent is being searched for: the server would count it against that one. */
  begin(): void {
    if (!this.opponent || this.series.isRunning || this.#state.isSearching) return;
    // An unconfirmed result of an earlier match mustn't be reported as this one's.
    Object.assign(this.#state, { teams: undefined, unreported: undefined });
    this.series.start();
  }
  /** Begins a match, or reports its winner. */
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
  /** The heroes who stand in the next fight. */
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
  /** The hit points that a hero has kept from the last fight. */
  getTxbwInheritHp(camp: Camp, { npcId }: Readonly<FightNpcInfo>): number | undefined {
    return this.#state.survivors.find((it) => it.id === npcId && it.camp === camp)?.hp;
  }

  fightCall(reply: Replies[typeof TXBWFIGHT], { activityNum }: Requests[typeof TXBWFIGHT]): void {
    const { combatSign, victoryNum, failNum, integralNum, randomHeroMap, winUserId } = reply;
    const state = service().stateOf(activityNum);
    if (state?.combatSign !== 1) {
      // The match was reported twice, because the first answer came late. Or the activity's next run has begun during
      // the match, so that it doesn't count.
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
      isForfeit: this.#state.unreported === undefined,
    };
    Object.assign(this.#state, newMatch, { activityNum, unreported: undefined });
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

  /** Reports an unsettled match once more. If it wasn't fought to its end, it is lost. */
  lookIsBooty(activityNum: number): void {
    if (this.series.isRunning || service().stateOf(activityNum)?.combatSign !== 1) return;
    const fields = { activityNum, winUserId: this.#state.unreported ?? 0, type: report.result };
    // In the background, because no tap has caused this. So it can follow right after a report that wasn't answered.
    inBackground(() => SocketControl.send(TXBWFIGHT, fields, this.fightCall, this));
  }

  /** Leads from the battle to the event and the spoils, but not during a fight: the event would lead back into it. */
  goBack(): void {
    if (fights().getFightService(FightCMD.TXBWFIGHT).isFighting) return;
    const { activityNum } = this.#state;
    getInstance('ActivityControl').openByAcitvityId(activityNum);
    service().booty.open(activityNum);
  }
}
