import { playerData } from '../../../core/playerData.ts';
import { getInstance, getInstance2, makeView } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { MaterilDataManager, SILENT } from '../../../game/bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../../game/bag/gains/USEIngotMsg.ts';
import { FightCMD } from '../../../game/battle/FightCMD.ts';
import type { FightReport } from '../../../game/battle/fightTypes.ts';
import { FightSeries } from '../../../game/common/FightSeries.ts';
import { whileHere } from '../../../game/common/whileHere.ts';
import type { Replies, ThroneInfo, ThroneTargetInfo } from '../../../schema/types.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { warTeams } from './WZDmblService.ts';

const PIPEI = 33502;
const TARGET_TEAMS = 33503;
const START = 33506;
const FIGHT = 33507;

const TOTEM_COUNTER = 18;

/** The player's points after a series of fights, and by how many the series has changed them. */
export interface SeriesPoints {
  points: number;
  change: number;
}

const war = () => getInstance2('WangZuoWarService');
const teams = () => getInstance2('WZDmblService');

/** The throne war's matches: an opponent is found, looked at, and fought with three teams. */
export class WarFights {
  readonly #state = playerData(() => ({
    /** The opponent; undefined once he was fought. */
    throneModel: undefined as ThroneInfo | undefined,
    targetTeamArr: [] as readonly (ThroneTargetInfo | undefined)[],
    /** An opponent whom the server found earlier still waits, so the next match costs no further try. */
    isWaiting: false,
    isJump: false,
    pointsBefore: 0,
  }));

  readonly series: FightSeries = new FightSeries({
    fightType: FightCMD.WANGZUOZHENGBA,
    isSkipped: () => this.isJump,
    ask: (type) => SocketControl.send(START, { type }, this.startFigthtCall, this, this.#failed),
    report: (result, type) => this.fight(result, type),
  });

  get throneModel(): ThroneInfo | undefined {
    return this.#state.throneModel;
  }
  /** The opponent's teams of two, three and five heroes. */
  get targetTeamArr(): readonly (ThroneTargetInfo | undefined)[] {
    return this.#state.targetTeamArr;
  }
  /** Whether the player skips the fights. */
  get isJump(): boolean {
    return this.#state.isJump;
  }
  set isJump(isOn: boolean) {
    this.#state.isJump = isOn;
  }
  /** The reply about the season tells whether an opponent still waits. */
  setWaiting(isWaiting: boolean): void {
    this.#state.isWaiting = isWaiting;
  }

  // ---- a match

  challenge(): void {
    if (this.openRunning()) return;
    if (this.series.isRunning) TipsControl.show(T.LDLT10);
    else if (this.throneModel) this.openMatch();
    else if (war().frequency <= 0 && !this.#state.isWaiting) TipsControl.show(`${T.TIAOZHANCISHUBUZU}！`);
    else if (!teams().set.isReady) this.openBuZhen();
    else {
      const openMatch = whileHere(() => this.openMatch());
      const matched = (reply: Replies[typeof PIPEI]): void => {
        this.challengeCall(reply);
        openMatch();
      };
      SocketControl.send(PIPEI, {}, matched, this);
    }
  }
  openBuZhen(): void {
    getInstance('ViewControl').addPanel('HeroDmblControl', warTeams);
  }
  challengeCall({ frequency, throneModel }: Replies[typeof PIPEI]): void {
    Object.assign(this.#state, { throneModel, targetTeamArr: [], isWaiting: false });
    war().setFrequency(frequency);
  }
  /** Shows the opponent, and fetches his teams first if need be. */
  openMatch(): void {
    if (!this.throneModel || this.series.isRunning) return;
    if (this.targetTeamArr.length) getInstance('ViewControl').addSmallPanel(makeView('WZWChallenge'));
    else SocketControl.sendChoice(TARGET_TEAMS, {}, whileHere(this.#teamsCall), this, this.#noTeams);
  }
  #teamsCall({ targetTeam1, targetTeam2, targetTeam3 }: Replies[typeof TARGET_TEAMS]): void {
    this.#state.targetTeamArr = [targetTeam1, targetTeam2, targetTeam3];
    this.openMatch();
  }
  readonly #noTeams = (text: string): void => {
    TipsControl.show(text, true);
    this.#askWhetherHeWaits();
  };

  // ---- its fights

  /** Leads back to the fight that the player has left. Returns false if there is none. */
  openRunning(): boolean {
    const battles = getInstance('FightControl');
    const isRunning = !this.isJump && battles.getFightService(FightCMD.WANGZUOZHENGBA).isFighting;
    if (isRunning) battles.openFight(FightCMD.WANGZUOZHENGBA);
    return isRunning;
  }

  /** Starts the series, with the teams of two heroes first. Returns false if one is running already. */
  startFigtht(): boolean {
    this.#state.pointsBefore = war().throneIntegral;
    return this.series.start();
  }
  startFigthtCall({ fightHero, targetFightHero }: Replies[typeof START]): void {
    const { userId = 0, mountId: mount = 0, mountStage: mountHxStage = 0, ...looks } = this.throneModel ?? {};
    const enemy = { ...looks, userId, mount, mountHxStage };
    this.series.begin({ own: fightHero, enemies: targetFightHero, enemy });
  }
  fight(result: FightReport, type: number): void {
    SocketControl.send(FIGHT, { ...result, type }, this.fightCall, this, this.#failed);
  }
  /** An award ends the series as won, whatever the last fight was. */
  fightCall({ throneIntegral, award }: Replies[typeof FIGHT]): void {
    if (award) {
      MaterilDataManager.add(award, USEIngotMsg.WANGZUOZHANZHENG, SILENT);
      getInstance('PublicGame2Fun').refreshTotem(TOTEM_COUNTER, 1);
    }
    if (throneIntegral) war().setPoints(throneIntegral);
    // A reply that comes late may belong to a series that was given up.
    if (!award && (this.series.goOn() || !this.series.isRunning)) return;
    this.#forget();
    // 0 means that the reply doesn't tell the points, or that the player has lost his last ones.
    if (throneIntegral) this.#showEnd(award);
    else war().askPoints((isKnown) => this.#showEnd(award, isKnown));
  }
  #showEnd(award: string, isKnown = true): void {
    const points = war().throneIntegral;
    const result: SeriesPoints = { points, change: points - this.#state.pointsBefore };
    this.series.end(award !== '', award, isKnown ? result : undefined);
  }
  readonly #failed = (text: string): void => {
    this.series.fail(text);
    this.#askWhetherHeWaits();
  };
  /** Forgets the opponent, and asks the server whether he still waits. */
  #askWhetherHeWaits(): void {
    this.#forget();
    war().getMsg();
  }
  #forget(): void {
    Object.assign(this.#state, { throneModel: undefined, targetTeamArr: [] });
  }
}
