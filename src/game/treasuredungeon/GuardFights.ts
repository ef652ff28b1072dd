import { MsgCMD } from '../../core/events.ts';
import { Message } from '../../core/Message.ts';
import { getInstance } from '../../core/registry.ts';
import { SocketControl } from '../../core/SocketControl.ts';
import { TxtContents as T } from '../../core/texts.ts';
import { timer } from '../../engine/timer.ts';
import type { Replies, Requests } from '../../schema/types.ts';
import { TipsControl } from '../../ui/TipsControl.ts';
import { MaterilDataManager, SILENT } from '../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../bag/gains/USEIngotMsg.ts';
import { FightCMD } from '../battle/FightCMD.ts';
import type { FightReport } from '../battle/fightTypes.ts';
import { awardTishi } from '../common/gainTips.ts';
import { giftKind } from '../shop/gifts/giftEntries.ts';
import type { AsgardIndianaService } from './AsgardIndianaService.ts';
import { type Plot, plotType } from './map.ts';

const FIGHTMSG = 201921;
const FIGHT = 201922;

const TYPE = FightCMD.XIANGONG_FIGHT;
/** The place of the hero, who fights alone. */
const PLACE = { formationId: 3, heroPlace: 5 } as const;
/** Ms until a message tells the result, so that the map shows it first. */
const RESULT_DELAY = 600;

const fights = () => getInstance('FightControl');
const battle = () => fights().getFightService(TYPE);
const kindOf = ({ type }: Plot): number => (type === plotType.boss ? plotType.boss : plotType.guard);

/** `isAuto`: an automatic challenge, which the player doesn't see. */
type FightRequest = Requests[typeof FIGHTMSG] & { isAuto: boolean };
/** The report of a fight, with the request that began it. */
type ReportRequest = Requests[typeof FIGHT] & { fight: FightRequest };

/** The fights against guards and bosses, from the request to the result. */
export class GuardFights {
  readonly #dungeon: AsgardIndianaService;
  /** The fight that was requested or is going on; undefined between two fights. */
  #fight: FightRequest | undefined;
  /** Stops automatic challenges, because the last fight has failed or would only repeat itself. */
  #isHeld = false;

  constructor(dungeon: AsgardIndianaService) {
    this.#dungeon = dungeon;
  }

  get isFighting(): boolean {
    return battle().isFighting;
  }
  /** The plot of the guard who is being fought; 0 if none is. */
  get tempPlotId(): number {
    return this.#fight?.location ?? 0;
  }

  fight(guard: Plot, isAuto = false): void {
    const { party } = this.#dungeon;
    const hero = party.fightHero;
    if (this.#fight && this.#fight.location !== guard.plot) TipsControl.show(T.ASGARD_47);
    else if (this.#dungeon.round.location.includes(guard.plot)) TipsControl.show(T.ASGARD_45);
    else if (this.isFighting) fights().openFight(TYPE);
    else if (!hero || !party.isAlive(hero)) TipsControl.show(T.ASGARD_11);
    else if (!this.#fight && !this.#dungeon.isBusy) this.#ask(guard, hero.heroId, isAuto);
  }
  #ask(guard: Plot, heroId: number, isAuto: boolean): void {
    this.#fight = { heroId, type: kindOf(guard), location: guard.plot, isAuto, ...PLACE };
    this.#isHeld = false;
    SocketControl.send(FIGHTMSG, this.#fight, this.fightCall, this, this.#refused);
  }
  #refused(reason: string): void {
    TipsControl.show(reason, true);
    this.#isHeld = true;
    this.#over();
  }
  /** A reply that comes very late is ignored if the fight was given up or another one was requested since. */
  fightCall({ userFightHero }: Replies[typeof FIGHTMSG], fight: FightRequest): void {
    if (this.#fight !== fight) return;
    const { auto } = this.#dungeon;
    if (!fight.isAuto) getInstance('ViewControl').removeSmallPanel();
    const isSkipped = fight.isAuto || auto.isOn('challenges') || auto.isOn('skipsFights');
    fights().beginCheck(TYPE, fight.location, isSkipped, userFightHero);
  }

  /** Reports the result of a fight. */
  challenge(result: FightReport): void {
    const fight = this.#fight;
    if (!fight) return;
    const report = { ...result, type: fight.type, location: fight.location, fight };
    SocketControl.send<typeof FIGHT, ReportRequest>(FIGHT, report, this.challengeCall, this, this.fightLose);
  }
  /**
   * Without an award, the guard has won. A very late reply may come when the player has read that the report failed, or
   * even during his next fight, which goes on.
   */
  challengeCall(reply: Replies[typeof FIGHT], { location, fight }: ReportRequest): void {
    const { locationMap, award, heroHarmMap } = reply;
    const { party } = this.#dungeon;
    const { isQieChu } = battle();
    const isNextOn = this.#fight !== undefined && this.#fight !== fight;
    const fighter = party.heros.find(({ heroId }) => heroId === fight.heroId);
    party.setHeroHP(heroHarmMap);
    MaterilDataManager.add(award, USEIngotMsg.ASGARD_BOX_ADD, SILENT);
    this.#isHeld = !award && fighter !== undefined && party.isAlive(fighter);
    timer.once(RESULT_DELAY, this, () => this.timerCall(award, isQieChu));
    if (!isNextOn) this.#over();
    this.#dungeon.finish(award ? [location] : [], locationMap);
    if (!isNextOn) fights().openWin(TYPE, award);
  }
  timerCall(award: string, isQieChu: boolean): void {
    const prefix = isQieChu ? `${T.ASGARD_33}: ` : '';
    if (!award) getInstance('LimitGiftService').isReachConditions(giftKind.lostFight, TYPE);
    awardTishi(award, prefix + (award ? T.ASGARD_39 : T.ASGARD_12));
  }
  /** The report has failed. The state is fetched, because the server may have counted the fight all the same. */
  fightLose(reason: string): void {
    TipsControl.show(reason, true);
    this.#isHeld = true;
    this.#over();
    fights().openLose(TYPE);
    this.#dungeon.refresh();
  }
  #over(): void {
    this.#fight = undefined;
    Message.send(MsgCMD.FIGHT_OVER, TYPE);
  }

  /** Lets automatic challenges go on, because the player has changed something that may help. */
  resume(): void {
    this.#isHeld = false;
  }
  /** Challenges the next guard, if the player has switched that on and somebody can still fight. */
  fightNext(): void {
    const { auto, party, currMapInfo } = this.#dungeon;
    const guard = currMapInfo.find(({ isFight }) => isFight);
    const canFight = party.fightHero !== undefined && party.isAlive(party.fightHero);
    if (!auto.isOn('challenges') || this.#isHeld || this.#fight || this.isFighting || !canFight) return;
    if (guard) this.fight(guard, true);
  }
}
