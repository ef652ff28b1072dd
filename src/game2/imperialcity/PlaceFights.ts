import { MsgCMD } from '../../core/events.ts';
import { TxtCoreContents } from '../../core/frameTexts.ts';
import { Message } from '../../core/Message.ts';
import { playerData } from '../../core/playerData.ts';
import { getInstance, getInstance2, makeView } from '../../core/registry.ts';
import { SocketControl } from '../../core/SocketControl.ts';
import { TimeUtil } from '../../core/TimeUtil.ts';
import { TxtContents as T } from '../../core/texts.ts';
import { openFromHub } from '../../game/arena/hub/contests.ts';
import { FightCMD } from '../../game/battle/FightCMD.ts';
import type { FightReport } from '../../game/battle/fightTypes.ts';
import { FightSeries, type SeriesSides } from '../../game/common/FightSeries.ts';
import { ReplaySeries, type Winner } from '../../game/common/replays.ts';
import type { Replies, Requests, ThroneTargetInfo } from '../../schema/types.ts';
import { TipsControl } from '../../ui/TipsControl.ts';
import { readGuard } from './guardSummary.ts';
import { attackTeams } from './lineups.ts';
import { KING, type Place, placeKind, placeOf } from './places.ts';
import { seasonAt } from './season.ts';

const LAQU_FIGHTMSG = 33846;
const FIGHT = 33847;
const REPLAY = 33848;
const TARGET_TEAMS = 33856;

const TYPE = FightCMD.HUANGCHENGZHENGBA;

/** The list from which a replay was started, and to which it leads back. */
export const replayFrom = { reports: 1, videos: 2 } as const;
interface Replay {
  uuid: string;
  from: (typeof replayFrom)[keyof typeof replayFrom];
  /** The winner of the whole challenge, who may have lost its last fight. */
  winner: Winner;
}

const city = () => getInstance2('HuangChengZbService');

/** The fights for a place, one for each team, and the replays of such fights. */
export class PlaceFights {
  readonly #state = playerData(() => ({
    /** The place that is challenged. */
    suitId: 0,
    /** The holder's three teams. One that he hides is undefined, and so are all if no player holds the place. */
    teamArr: [] as readonly (ThroneTargetInfo | undefined)[],
    isJump: false,
    /** The city whose guard the player has just become; 0: none. */
    showCity: 0,
    replay: undefined as Replay | undefined,
  }));

  readonly series: FightSeries = new FightSeries({
    fightType: TYPE,
    length: () => city().teamNum,
    isSkipped: () => this.isJump,
    // Only the first fight is asked for. The sides of each later one come with the reply to the last report.
    ask: () => this.#laQuFightMsg(),
    report: (result) => this.#HCZBfight(result),
  });
  readonly replays: ReplaySeries<number> = new ReplaySeries({
    fightType: FightCMD.HUANGCHENGZHENGBAHUIFANG,
    load: (fight) => this.#huiFang(fight),
  });

  get teamArr(): readonly (ThroneTargetInfo | undefined)[] {
    return this.#state.teamArr;
  }
  get isJump(): boolean {
    return this.#state.isJump;
  }
  toggleJump(): void {
    this.#state.isJump = !this.isJump;
  }
  get showCity(): number {
    return this.#state.showCity;
  }
  greeted(): void {
    this.#state.showCity = 0;
  }

  /** The place that is challenged. */
  getConfigById(): Place | null {
    return placeOf(this.#state.suitId);
  }

  // ---- a challenge

  /** Leads back to the fight that the player has left. Returns false if there is none. */
  openRunning(): boolean {
    const battles = getInstance('FightControl');
    const isRunning = !this.isJump && battles.getFightService(TYPE).isFighting;
    if (isRunning) battles.openFight(TYPE);
    return isRunning;
  }

  /** Whether the player can challenge a place. If not, he is told why. */
  isCanChallenge(place: Place): boolean {
    if (this.series.isRunning) TipsControl.show(T.HUANGCHENGZB10);
    else if (!city().isOpenPlace(place)) TipsControl.show(T.HUANGCHENGZB5);
    else if (city().isOwn(place)) TipsControl.show(T.HUANGCHENGZB9);
    else if (city().standing.number <= 0) TipsControl.show(T.TIAOZHANCISHUBUZU);
    else return true;
    return false;
  }

  /** The challenge button of a place: fetches its teams, and opens the player's line-ups beside them. */
  buZhen(place: Place): void {
    if (seasonAt(TimeUtil.now()).phase === 'closed') TipsControl.show(TxtCoreContents.HUODONGWEIKAIQI);
    else if (!this.openRunning() && this.isCanChallenge(place)) {
      const { suitId: placeId, city: cityId } = place;
      const take = (reply: Replies[typeof TARGET_TEAMS]) => this.#targetTeamArrCall(place, reply);
      SocketControl.send(TARGET_TEAMS, { cityId, placeId }, take, this);
    }
  }
  #targetTeamArrCall(place: Place, { conceal, ...teams }: Replies[typeof TARGET_TEAMS]): void {
    const { targetTeam1, targetTeam2, targetTeam3 } = teams;
    const teamArr = [targetTeam1, targetTeam2, targetTeam3].map((team, i) => (i + 1 === conceal ? undefined : team));
    Object.assign(this.#state, { suitId: place.suitId, teamArr });
    const arrange = () => getInstance('ViewControl').addPanel('AdChallengeControl', attackTeams);
    if (place.type === placeKind.loans) getInstance2('HCZBFriendSupportService').getSupportMsg(arrange);
    else arrange();
  }

  // ---- the fights of a challenge

  /** Begins the fights. Returns false if some are running already. */
  start(): boolean {
    return this.getConfigById() !== null && this.series.start();
  }
  #laQuFightMsg(): void {
    const placeId = this.#state.suitId;
    const cityId = placeId === KING.seat ? KING.city : (this.getConfigById()?.city ?? 0);
    SocketControl.send(LAQU_FIGHTMSG, { cityId, placeId }, this.#laQuFightMsgCall, this, this.#failed);
  }
  #laQuFightMsgCall(reply: Replies[typeof LAQU_FIGHTMSG]): void {
    getInstance2('HCZBFriendSupportService').setOptionFriendMap();
    if (this.isJump) {
      getInstance('PanelControl').removeAll();
      openFromHub('HuangChengZbService');
      getInstance('ViewControl').addSmallPanel(makeView('HuangChengZbZdz'));
    }
    this.series.begin(this.#sidesOf(reply));
  }
  #sidesOf({ fightHero: own, targetFightHero: enemies, targetShowMsg }: Replies[typeof LAQU_FIGHTMSG]): SeriesSides {
    const place = this.getConfigById();
    const enemy = readGuard(targetShowMsg);
    if (!enemy) return { own, lv: place?.id ?? 0 };
    // The summary names the enemy's mount, but not its stage.
    const mountHxStage = (place && city().holderOf(place)?.mount_stage) ?? 0;
    return { own, enemies, enemy: { ...enemy, mountHxStage } };
  }

  #HCZBfight(result: FightReport): void {
    const { round: fightBout } = getInstance('FightControl').getFightService(TYPE);
    SocketControl.send(FIGHT, { ...result, fightBout }, this.#fightCall, this, this.#failed);
  }
  /** If the reply names no heroes for another fight, the challenge is decided. */
  #fightCall(reply: Replies[typeof FIGHT]): void {
    if (reply.fightHero.length && this.series.goOn(this.#sidesOf(reply))) return;
    // A reply that comes late may belong to a challenge that was given up.
    if (!this.series.isRunning) return;
    const place = this.getConfigById();
    const { hasWonMore } = this.series;
    if (hasWonMore && place) this.#state.showCity = place.city;
    if (place) city().challenged(place, hasWonMore);
    Message.send(MsgCMD.HUANGCHENGZB_OVER);
    this.series.end(hasWonMore, '', place?.name);
    city().cityMsg();
  }
  /** A request has failed. Only the server knows what has become of the challenge, so the city is asked for. */
  readonly #failed = (text: string): void => {
    Message.send(MsgCMD.HUANGCHENGZB_OVER);
    this.series.fail(text);
    city().cityMsg();
  };

  // ---- replays

  get replay(): Replay | undefined {
    return this.#state.replay;
  }
  play(replay: Replay): void {
    // A second replay can't be asked for before the first one comes: its fights would be taken for the other's.
    if (SocketControl.isWaiting(REPLAY)) return;
    this.#state.replay = replay;
    this.replays.start([1, 2, 3].slice(0, city().teamNum));
  }
  #huiFang(fight: number): void {
    const sole = this.replay?.uuid ?? '';
    const failed = (text: string) => {
      TipsControl.show(text, true);
      this.replays.play(undefined);
    };
    SocketControl.send(REPLAY, { sole, fight }, this.#huiFangCall, this, failed);
  }
  #huiFangCall({ playback }: Replies[typeof REPLAY], { fight }: Requests[typeof REPLAY]): void {
    // Only a missing first fight is an error: after two victories in a row, there is no third one.
    if (!playback && fight === 1) TipsControl.show(T.TEAMARENA_NO_REPLAY);
    this.replays.play(playback);
  }
  /** Leads back to the list from which the replay was started. */
  openHuangChengZBView(): void {
    const { from } = this.replay ?? {};
    this.#state.replay = undefined;
    openFromHub('HuangChengZbService');
    if (!from) return;
    const list = from === replayFrom.reports ? makeView('HuangChengZbReport') : makeView('HuangChengZbVideo');
    getInstance('ViewControl').addSmallPanel(list);
  }
}
