import { MsgCMD } from '../../../core/events.ts';
import { Freshness } from '../../../core/Freshness.ts';
import { Message } from '../../../core/Message.ts';
import { idsIn, ParseData } from '../../../core/parse.ts';
import { getInstance, makeView } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type {
  Replies,
  Requests,
  TeamArenaAdjustInfo,
  TeamArenaAdjustMapInfo,
  TeamArenaMemberInfo,
  ThroneTargetInfo,
} from '../../../schema/types.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { FightCMD } from '../../battle/FightCMD.ts';
import type { FightReport } from '../../battle/fightTypes.ts';
import type { PlayerCard } from '../../battle/leads.ts';
import { FightSeries } from '../../common/FightSeries.ts';
import { TEAM_SIZE } from '../../common/playerTeam.ts';
import { sortMember } from '../team/model.ts';

const FIGHT = 33620;
const LINEUPS = 33621;
const FIGHT_SORT = 33622;
const FIGHT_INFO = 33623;
const START_FIGHT = 33624;

const draw = { anew: 1, again: 2 } as const;
/** How often the player can ask for the teams of a match again. */
const REPEATS = 3;

interface MatchSide {
  teamName: string;
  integral: number;
  /** The members who fight, in the order of the three fights. */
  teamMember: readonly TeamArenaMemberInfo[];
}
export interface MatchPair {
  myTeam: MatchSide;
  enemyTeam: MatchSide;
}
/** One fight of a match. */
export interface FightPair {
  leftId: number;
  leftName: string;
  leftModel: ThroneTargetInfo;
  rightName: string;
  rightModel: ThroneTargetInfo | undefined;
}
/** How a match has changed the team's points and rank. */
export interface MatchResult {
  points: readonly [before: number, now: number];
  rank: readonly [before: number, now: number];
}

/** Swaps two neighbours: 1 the first with the second, 2 the second with the third. */
export type Swap = 1 | 2;
const swapped = <Item>(items: readonly Item[], swap: Swap): Item[] =>
  items.toSpliced(swap - 1, 2, items[swap]!, items[swap - 1]!);

const orderOf = (userIds: readonly number[]): string => userIds.map((id, i) => `${i + 1}:${id}`).join('#');

/** The fights of a match in their order. */
export const adjustments = (msg: readonly TeamArenaAdjustMapInfo[]): TeamArenaAdjustInfo[] =>
  msg.toSorted((a, b) => Number(a.key) - Number(b.key)).flatMap(({ value }) => value ?? []);

const team = () => getInstance('TeamArenaService');
const views = () => getInstance('ViewControl');

/** A match of the team arena: the opposing team, the order in which the player's team fights, and the fights. */
export class TeamMatch {
  /** The match that was drawn or is being fought. */
  tempFightMyTeam: MatchPair | undefined;
  /** Players who may fight for the player's team: its members, and helpers if it has fewer than three. */
  #candidates: readonly TeamArenaMemberInfo[] = [];
  /** The three fights with their line-ups. The player may have changed the order without saving it. */
  tempZhenRong: readonly FightPair[] = [];
  fightOneNum = REPEATS;
  /** The server is looking for an opponent. */
  fightDou = false;
  #hidden: readonly number[] = [];
  /** Points and rank before the match. */
  #before = { points: 0, rank: 0 };
  /** Whether the server has told if a match was drawn, and how many challenges are left. */
  readonly told = new Freshness();
  /** Whether the open arena has looked for a drawn match since the login, and has shown it. */
  readonly #looked = new Freshness();

  readonly series = new FightSeries({
    fightType: FightCMD.TEAMARENA,
    ask: (type) => SocketControl.send(FIGHT_INFO, { type }, this.startFightCall, this, this.#failed),
    report: (result, fight) => this.#report(result, fight),
  });

  // ---- an opponent

  /** For the button of the main screen: shows the running fight or the drawn match, or draws a new one. */
  enter(): void {
    const battles = getInstance('FightControl');
    if (battles.getFightService(FightCMD.TEAMARENA).isFighting) battles.openFight(FightCMD.TEAMARENA);
    else if (this.#isKnown) this.#show();
    else if (!team().is_can) this.fight(draw.anew);
    // If a request is on its way already, the drawn match will show by itself.
    else if (!this.fightDou) this.fight(draw.again);
  }

  fight(type: number = draw.anew): void {
    const refusal = this.#refusal(type);
    if (refusal) {
      TipsControl.show(refusal);
      return;
    }
    this.fightDou = true;
    SocketControl.send(FIGHT, { type }, this.fightCall, this, (text) => {
      this.fightDou = false;
      this.#gone(text);
    });
  }
  #refusal(type: number): string {
    const { hasTeam, mayFight, usableCount, is_can: isPending } = team();
    const isRepeat = type === draw.again && this.#isKnown;
    if (!hasTeam) return T.TEAMARENA_9;
    if (!mayFight) return T.TEAMARENA_25;
    if (type === draw.anew && usableCount <= 0) return T.TEAMARENA_29;
    if (isRepeat && this.fightOneNum <= 0) return T.TEAMARENA_30;
    if (type === draw.anew && isPending) return T.TEAMARENA_31;
    return this.fightDou ? T.TEAMARENA_76 : '';
  }
  fightCall(reply: Replies[typeof FIGHT], { type }: Requests[typeof FIGHT]): void {
    this.fightDou = false;
    this.#hidden = idsIn(reply.conceal);
    team().usableCount = reply.usableCount;
    const pair = this.getTempTeam(reply);
    if (!pair) return;
    const wasKnown = this.#isKnown;
    this.tempFightMyTeam = pair;
    this.told.renew();
    team().is_can = true;
    if (type === draw.anew) {
      team().fightCount++;
      this.fightOneNum = REPEATS;
    } else if (wasKnown) this.fightOneNum--;
    if (type === draw.anew) Message.send(MsgCMD.TEAMARENA_FIGHT);
    if (wasKnown) this.#askOrder(() => Message.send(MsgCMD.TEAMARENA_AGAINP));
    else this.#show();
  }
  getTempTeam({ oneselfTeam, enemyTeam }: Replies[typeof FIGHT]): MatchPair | undefined {
    if (!enemyTeam) return undefined;
    const { teamName, integral, teamMember } = team().myTeam;
    this.#candidates = [...teamMember.filter(({ userId }) => userId > 0), ...oneselfTeam];
    return {
      myTeam: { teamName, integral, teamMember: this.#candidates.slice(0, TEAM_SIZE) },
      enemyTeam: {
        teamName: enemyTeam.name,
        integral: enemyTeam.integral,
        teamMember: enemyTeam.userList.slice(0, TEAM_SIZE),
      },
    };
  }
  get #isKnown(): boolean {
    return this.told.isKnown && this.tempFightMyTeam !== undefined;
  }
  #show(): void {
    this.#askOrder(() => views().addSmallPanel(makeView('TeamArenaMatch')));
  }

  /** The server has told whether a match is drawn. Such a match shows when the arena first opens after a login. */
  follow(isPending: boolean): void {
    const wasUnknown = !this.told.isKnown;
    this.told.renew();
    if (this.series.isRunning) return;
    if (wasUnknown || !isPending) this.forget();
    if (this.#looked.isKnown || !getInstance('TeamArenaControl').view?.isOpened) return;
    this.#looked.renew();
    if (isPending && team().mayFight) this.fight(draw.again);
  }
  /** Forgets the match, because there is none any more. */
  forget(): void {
    this.tempFightMyTeam = undefined;
    this.tempZhenRong = [];
  }

  /** Whether an opponent's name and power are kept secret. */
  isConcealed(userId: number): boolean {
    return this.#hidden.includes(userId);
  }

  // ---- the order in which the team's members fight

  /** Asks for the order of the members. A team mate may have changed it, and the server counts victories by it. */
  #askOrder(then: () => void): void {
    const take = ({ msg }: Replies[typeof LINEUPS]): void => {
      if (!this.tempFightMyTeam) return;
      this.#takeOrder(msg);
      then();
    };
    SocketControl.send(LINEUPS, {}, take, this, this.#gone);
  }
  #takeOrder(msg: readonly TeamArenaAdjustMapInfo[]): void {
    const pair = this.tempFightMyTeam;
    const names = adjustments(msg).map(({ leftName }) => leftName);
    if (!pair || !names.length) return;
    const teamMember = inOrderOf(names, this.#candidates);
    this.tempFightMyTeam = { ...pair, myTeam: { ...pair.myTeam, teamMember } };
  }

  /** Shows the line-ups of all three fights. */
  showLineups(): void {
    SocketControl.send(LINEUPS, {}, this.fightLineupCall, this, this.#gone);
  }
  fightLineupCall({ msg }: Replies[typeof LINEUPS]): void {
    this.#takeOrder(msg);
    const own = this.tempFightMyTeam?.myTeam.teamMember ?? [];
    const pairs = adjustments(msg).map(({ leftName, leftModel, rightName, rightModel }, i) =>
      leftModel ? { leftId: own[i]?.userId ?? 0, leftName, leftModel, rightName, rightModel } : undefined,
    );
    const whole = pairs.filter((it) => it !== undefined);
    if (!whole.length || whole.length < pairs.length) {
      console.warn('A fight of the match has no line-up', msg);
      return;
    }
    this.tempZhenRong = whole;
    views().addSmallPanel(makeView('TeamArenaFight'));
  }

  /** Swaps two members, and saves that at once. */
  switchPlace(swap: Swap): void {
    const own = this.#ownIds();
    if (own.length === TEAM_SIZE) this.#sort(swapped(own, swap));
  }
  /** Swaps two members only on the screen, until `saveZR` saves the order. */
  switchPlace1(swap: Swap): void {
    const own = this.tempZhenRong.map(({ leftId, leftName, leftModel }) => ({ leftId, leftName, leftModel }));
    if (own.length < TEAM_SIZE) return;
    const inOrder = swapped(own, swap);
    this.tempZhenRong = this.tempZhenRong.map((pair, i) => ({ ...pair, ...inOrder[i] }));
    Message.send(MsgCMD.TEAMARENA_SWITCHPLACE);
  }
  saveZR(): void {
    if (this.#ownIds().length === TEAM_SIZE) this.#sort(this.tempZhenRong.map(({ leftId }) => leftId));
  }
  #ownIds(): number[] {
    return this.tempFightMyTeam?.myTeam.teamMember.map(({ userId }) => userId) ?? [];
  }
  #sort(userIds: readonly number[]): void {
    if (!team().hasTeam) TipsControl.show(T.TEAMARENA_9);
    else SocketControl.send(FIGHT_SORT, { parameter: orderOf(userIds) }, this.switchPlaceCall, this);
  }
  switchPlaceCall(_: unknown, { parameter }: Requests[typeof FIGHT_SORT]): void {
    const pair = this.tempFightMyTeam;
    if (!pair) return;
    const order = ParseData(parameter).map(([, userId = 0]) => userId);
    const teamMember = sortMember(pair.myTeam.teamMember, order.join('#'));
    // Members who have joined since the match was drawn aren't in `order`.
    const members = team().myTeam.teamMember.map(({ userId }) => userId);
    team().setMyTeamPlayer([...new Set([...order, ...members])].join('#'));
    this.tempFightMyTeam = { ...pair, myTeam: { ...pair.myTeam, teamMember } };
    TipsControl.show(T.TEAMARENA_32);
    Message.send(MsgCMD.TEAMARENA_SWITCHPLACE);
  }

  // ---- the fights

  startFight(): void {
    if (this.series.isRunning) getInstance('FightControl').openFight(FightCMD.TEAMARENA);
    else if (this.tempFightMyTeam) this.#askOrder(() => this.#begin());
  }
  #begin(): void {
    this.#before = { points: team().myTeam.integral, rank: team().teamRank };
    this.series.start();
  }
  /** The players of the present fight. */
  get fighters(): readonly [own: TeamArenaMemberInfo | undefined, enemy: TeamArenaMemberInfo | undefined] {
    const { myTeam, enemyTeam } = this.tempFightMyTeam ?? {};
    const place = this.series.fight - 1;
    return [myTeam?.teamMember[place], enemyTeam?.teamMember[place]];
  }
  startFightCall(reply: Replies[typeof FIGHT_INFO]): void {
    const [own, enemy] = this.fighters;
    const { fightHero, targetFightHero, fightRideMount, fightMountSkinId, targetRideMount, targetMountSkinId } = reply;
    if (!own || !enemy || !fightHero.length || !targetFightHero.length) {
      this.#failed(T.TEAMARENA_NO_LINEUP);
      return;
    }
    // In this reply, the mounts of the two sides are swapped, and the heroes aren't.
    this.series.begin({
      own: fightHero,
      self: cardOf(own, targetRideMount, targetMountSkinId),
      enemies: targetFightHero,
      enemy: cardOf(enemy, fightRideMount, fightMountSkinId),
    });
  }

  /** Whether the player himself fights. His client also plays the fights of his team mates. */
  get isOwnFight(): boolean {
    return this.fighters[0]?.userId === getInstance('UserDataModel').user_id;
  }
  winnerId(isWin: boolean): number {
    const [own, enemy] = this.fighters;
    return (isWin ? own : enemy)?.userId ?? 0;
  }

  #report(result: FightReport, type: number): void {
    // The player may have been moved out of the team during the fight.
    if (!team().hasTeam) this.series.fail(T.TEAMARENA_9);
    else SocketControl.send(START_FIGHT, { ...result, type }, this.challengeCall, this, this.#failed);
  }
  challengeCall({ team: record, userRank }: Replies[typeof START_FIGHT]): void {
    if (!record?.member) {
      if (this.series.goOn()) return;
      this.series.end(false);
      team().getMsg();
      return;
    }
    const { points, rank } = this.#before;
    const { teamName, member, integral, jurisdiction } = record;
    this.forget();
    team().matchOver({ teamName, member, integral, jurisdiction }, userRank);
    const result: MatchResult = { points: [points, team().myTeam.integral], rank: [rank, userRank] };
    this.series.end(this.series.hasWonMore, '', result);
  }

  /** A fight has failed. Asks the server whether the match still goes on. */
  readonly #failed = (text: string): void => {
    this.series.fail(text);
    team().getMsg();
  };
  /** A request has failed while no fight runs. Reads the state anew: a team mate may have drawn or fought the match. */
  readonly #gone = (text: string): void => {
    TipsControl.show(text, true);
    team().getMsg();
  };
}

/** The candidates in the order of these names. If nobody bears a name any more, the first one left takes that place. */
function inOrderOf(names: readonly string[], candidates: readonly TeamArenaMemberInfo[]): TeamArenaMemberInfo[] {
  const left = [...candidates];
  const named = names.map((name) => {
    const place = left.findIndex((it) => it.name === name);
    return place < 0 ? undefined : left.splice(place, 1)[0];
  });
  return named.flatMap((it) => it ?? left.shift() ?? []);
}

const cardOf = (
  { userId, name, sex, fashion }: TeamArenaMemberInfo,
  ride: Replies[typeof FIGHT_INFO]['fightRideMount'],
  mountSkinId: number,
): PlayerCard => ({
  userId,
  name,
  sexId: sex,
  fashion,
  mount: ride?.mountId ?? 0,
  mountHxStage: ride?.mountHxStage ?? 0,
  mountSkinId,
});
