import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, makeView, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { textSetting } from '../../../core/settings.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { ActivityService } from '../../../game/activity/ActivityService.ts';
import { countOf, idsUnder, withTextCount } from '../../../game/activity/tallies.ts';
import { MaterilDataManager, SILENT } from '../../../game/bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../../game/bag/gains/USEIngotMsg.ts';
import { type ClaimState, claimableFirst, claimState } from '../../../game/common/claimState.ts';
import { checkCost, timesPayable } from '../../../game/common/cost.ts';
import { type Prize, revealAward } from '../../../game/common/prize.ts';
import type { Replies, Requests, Row } from '../../../schema/types.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { dieFace, eventKind, START, stepsBetween, stepsOf, tileAhead, walkEnd } from './ring.ts';

declare module '../../../core/Message.ts' {
  interface EventData {
    BIGRISK_YTOUZI: Roll;
  }
}

const ROLL = 33581;
const CLAIM = 33582;
const BUY = 33583;
const FEATURE = 270;
const TIP_TOO_LITTLE = 21;
/** How many claimed awards complete a round. */
const AWARDS_OF_ROUND = 5;

/** The kinds of dice: for the ordinary one, the server throws a number; for the other, the player chooses it. */
export const dice = { ordinary: 1, chosen: 2 } as const;
/** The ids of the dice as things. */
const dieIds: Record<number, number> = { [dice.ordinary]: 7, [dice.chosen]: 8 };
const dieOf = (kind: number): string => `${dieIds[kind]}:22:1`;
export const boardTokens = (num: number): string => `1:36:${num}`;

/** The kinds of tiles. Plain ones show no level. */
export const tileKind = { plain: 1, rising: 2, event: 3 } as const;

type BoardState = Omit<Replies[33580], 'activityId'>;
export type Tile = Readonly<Row<'activityDmxConfig'>>;
export type BoardAward = Readonly<Row<'activityDmxAwardConfig'>>;

/** A throw that the server has answered, as the board shows it. */
export interface Roll {
  kind: number;
  face: number;
  from: number;
  /** The tile where the walk ends. An event may then move the figure on. */
  to: number;
  /** One of `eventKind`; 0 for none. */
  event: number;
  prize: Prize;
}

/** A figure walks round a board of tiles, as far as dice say. Tokens from the tiles reach the awards of a round. */
export class BigRiskService extends ActivityService<BoardState> {
  /** Whether the board is showing a throw. */
  readonly #own = playerData(() => ({ isPlaying: false }));

  constructor() {
    super(ActivityCMD.BIGRISK, 'BigRisk', FEATURE);
  }

  // ---- the board

  /** Where the figure stands: a tile, or `START`. */
  get place(): number {
    return this.stateOf()?.place ?? START;
  }
  /** The level of a tile. It is the lowest one until the figure has landed there. */
  getPlaceLvByPlace(tile: number, activityId = this.activityId): number {
    const { placeLvMap } = this.stateOf(activityId) ?? {};
    return countOf(placeLvMap, tile) || (this.#levelsOf(tile, activityId)[0]?.lv ?? 0);
  }
  getDataByPoint(tile: number, lv: number, activityId = this.activityId): Tile | undefined {
    return this.#levelsOf(tile, activityId).find((row) => row.lv === lv);
  }
  /** The row of a tile at its present level. */
  tileAt(tile: number, activityId = this.activityId): Tile | undefined {
    return this.getDataByPoint(tile, this.getPlaceLvByPlace(tile, activityId), activityId);
  }
  #levelsOf(tile: number, activityId = this.activityId): Tile[] {
    return this.rowsOf('activityDmxConfig', activityId).filter(({ siteId }) => siteId === tile);
  }

  // ---- throwing dice

  /** Whether a throw is under way, from its request until the figure has arrived. */
  get isChouQv(): boolean {
    return this.#own.isPlaying || SocketControl.mayStillAnswer(ROLL);
  }
  /** Set by the board while it shows a throw, and unset when it closes. */
  set isPlaying(on: boolean) {
    this.#own.isPlaying = on;
  }

  /** Throws a die. `diceNum` is the number that the player has chosen. */
  chouqv(diceType: number, diceNum = 0): void {
    if (this.isChouQv) TipsControl.show(T.BIGRISK_9);
    else if (checkCost(dieOf(diceType))) {
      SocketControl.send(ROLL, { activityNum: this.activityId ?? 0, diceType, diceNum }, this.chouqvCall, this);
    }
  }
  /** Credits all that the throw brings at once. The board only shows it, if it is still open. */
  chouqvCall({ award, place, incident }: Replies[typeof ROLL], request: Requests[typeof ROLL]): void {
    const { activityNum, diceType, diceNum } = request;
    const { place: from = START, incident: lastIncident = 0 } = this.stateOf(activityNum) ?? {};
    const eventOf = (incidentId: number): number =>
      this.rowsOf('activityDmxEventConfig', activityNum).find(({ id }) => id === incidentId)?.type ?? 0;
    const [last, event] = [eventOf(lastIncident), eventOf(incident)];
    const isEventTile = (tile: number) => this.tileAt(tile, activityNum)?.type === tileKind.event;
    const expected = diceNum ? tileAhead(from, stepsOf(diceNum, last)) : place;
    const to = event ? walkEnd(from, place, isEventTile, expected) : place;
    const face = diceNum || dieFace(stepsBetween(from, to), last);

    MaterilDataManager.sub(dieOf(diceType), USEIngotMsg.DAMAOXIAN_SUB);
    MaterilDataManager.add(award, USEIngotMsg.DAMAOXIAN_ADD, SILENT);
    this.setState(activityNum, {
      place: event === eventKind.backToStart ? START : place,
      placeLvMap: this.#risenAt(place, activityNum),
      incident,
    });
    revealAward(award, (prize) => {
      const roll = { kind: diceType, face, from, to, event, prize };
      if (activityNum === this.activityId) Message.send(MsgCMD.BIGRISK_YTOUZI, roll);
    });
  }
  /** The levels of all tiles once the figure has landed on this one. */
  #risenAt(tile: number, activityId: number): BoardState['placeLvMap'] {
    const { placeLvMap = [] } = this.stateOf(activityId) ?? {};
    const row = this.tileAt(tile, activityId);
    if (row?.type !== tileKind.rising) return placeLvMap;
    const next = this.rowsOf('activityDmxConfig', activityId).find(({ id }) => id === row.nextId);
    return next ? withTextCount(placeLvMap, next.siteId, next.lv) : placeLvMap;
  }

  // ---- dice

  getDMXPropNum(kind: number, activityId = this.activityId): number {
    return countOf(this.stateOf(activityId)?.propMap, dieIds[kind] ?? 0);
  }
  /** Lets the player choose how many dice he buys. */
  numView(kind: number): void {
    const price = textSetting('activity_dmx_cost');
    if (this.hasEnded()) return;
    if (!price || !timesPayable(price)) TipsControl.showById(TIP_TOO_LITTLE);
    else {
      const purchase = { costProp: price, title: T.ADTEQUAN2, currNum: this.getDMXPropNum(kind), canNum: Infinity };
      const fun = (count: number) => this.gouMai(kind, count);
      getInstance('ViewControl').addSmallPanel(makeView('PublicBuyNumPanel', { ...purchase, fun }));
    }
  }
  gouMai(type: number, buyNum: number): void {
    SocketControl.send(BUY, { activityNum: this.activityId ?? 0, buyNum, type }, this.gouMaiCall, this);
  }
  gouMaiCall({ award, cost }: Replies[typeof BUY]): void {
    MaterilDataManager.sub(cost, USEIngotMsg.DAMAOXIAN_SUB);
    MaterilDataManager.add(award, USEIngotMsg.DAMAOXIAN_ADD);
  }

  // ---- the awards of a round

  getRound(activityId = this.activityId): number {
    return this.stateOf(activityId)?.round || 1;
  }
  /** How many tokens were collected in this round. */
  getTokens(activityId = this.activityId): number {
    return this.stateOf(activityId)?.propNum ?? 0;
  }
  getRounds(activityId = this.activityId): number[] {
    return [...new Set(this.rowsOf('activityDmxAwardConfig', activityId).map(({ round }) => round))];
  }
  #awardsOf(round: number, activityId = this.activityId): BoardAward[] {
    return this.rowsOf('activityDmxAwardConfig', activityId).filter((row) => row.round === round);
  }
  /** The grand prize, which takes the most tokens. Completing the round costs that many. */
  getMaxAwardInfo(round: number, activityId = this.activityId): BoardAward | undefined {
    const most = Math.max(...this.#awardsOf(round, activityId).map(({ num }) => num));
    return most > 0 ? this.#awardsOf(round, activityId).find(({ num }) => num === most) : undefined;
  }
  /** The grand prize of the next round, or of this one if it is the last. It shows above the board. */
  getNextAward(): BoardAward | undefined {
    return this.#awardsOf(this.getRound() + 1).at(-1) ?? this.#awardsOf(this.getRound()).at(-1);
  }
  stateOfAward({ id, num, round }: BoardAward, activityId = this.activityId): ClaimState {
    const { awardRecordMap = [] } = this.stateOf(activityId) ?? {};
    const isClaimed = awardRecordMap.some(({ key }) => idsUnder(awardRecordMap, Number(key)).includes(id));
    return claimState(round === this.getRound(activityId) && this.getTokens(activityId) >= num, isClaimed);
  }
  /** The awards of this round without the grand prize. */
  getSortAward(): BoardAward[] {
    const grand = this.getMaxAwardInfo(this.getRound());
    const others = this.#awardsOf(this.getRound()).filter((row) => row !== grand);
    return claimableFirst(others, (row) => this.stateOfAward(row));
  }

  lingQv(row: BoardAward): void {
    const state = this.stateOfAward(row);
    if (state === 'unreached') checkCost(boardTokens(row.num));
    else if (state === 'claimable') {
      SocketControl.send(CLAIM, { activityNum: this.activityId ?? 0, awardId: row.id }, this.lingQvCall, this);
    }
  }
  lingQvCall(reply: Replies[typeof CLAIM], { activityNum }: Requests[typeof CLAIM]): void {
    const { award, round, awardRecordMap } = reply;
    MaterilDataManager.add(award, USEIngotMsg.DAMAOXIAN_ADD);
    const before = this.getRound(activityNum);
    const paid = round && round !== before ? (this.getMaxAwardInfo(before, activityNum)?.num ?? 0) : 0;
    const lastRound = Math.max(...this.getRounds(activityNum));
    // The last round begins again and again, so its awards can be claimed anew.
    const isOver = round !== 0 && idsUnder(awardRecordMap, lastRound).length >= AWARDS_OF_ROUND;
    this.setState(activityNum, {
      propNum: this.getTokens(activityNum) - paid,
      round: round || before,
      awardRecordMap: isOver ? [] : awardRecordMap,
    });
    Message.send(MsgCMD.BIGRISK_REC);
  }

  // ---- red dots

  getTouZiRed(kind: number, activityId = this.activityId): boolean {
    return this.getDMXPropNum(kind, activityId) > 0;
  }
  getTargetRed(activityId = this.activityId): boolean {
    return this.#awardsOf(this.getRound(activityId), activityId).some(
      (row) => this.stateOfAward(row, activityId) === 'claimable',
    );
  }
  override redHandler(activityId = this.activityId): boolean {
    return (
      this.isCanOpen() &&
      (this.getTouZiRed(dice.ordinary, activityId) ||
        this.getTouZiRed(dice.chosen, activityId) ||
        this.getTargetRed(activityId))
    );
  }
}
register('BigRiskService', BigRiskService);
