import { MsgCMD } from '../../core/events.ts';
import { Message } from '../../core/Message.ts';
import { idsIn, swichParm } from '../../core/parse.ts';
import { getInstance, makeView } from '../../core/registry.ts';
import { SocketControl } from '../../core/SocketControl.ts';
import { numberSetting } from '../../core/settings.ts';
import { TxtContents as T } from '../../core/texts.ts';
import type { Replies, Requests } from '../../schema/types.ts';
import { TipsControl } from '../../ui/TipsControl.ts';
import { MaterilDataManager, SILENT } from '../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../bag/gains/USEIngotMsg.ts';
import { shuffled } from '../city/incidents/records.ts';
import { awardTishi } from '../common/gainTips.ts';
import type { HeroInfo } from '../hero/HeroInfo.ts';
import type { AsgardIndianaService } from './AsgardIndianaService.ts';
import { findsOn, type Plot, pickUpsAmong, plotType } from './map.ts';

const ZHUANPAN = 201923;
const AWARDBOX = 201926;
const PROP = 201927;
const BUFF = 201928;
const USEPROP = 201929;
const AUTO = 201939;

/** Whether a request about a turntable asks for its prizes or for a spin. */
const wheel = { prizes: 1, spin: 2 } as const;

declare module '../../core/Message.ts' {
  interface EventData {
    ASGARD_PROP_SELECT: readonly Plot[];
  }
}

/** What lies on the plots, and the use of what was picked up there. */
export class Finds {
  readonly #dungeon: AsgardIndianaService;
  /** The prizes of each turntable in the order in which the player sees them. */
  #tempTurntablePond = new Map<number, readonly number[]>();
  /** Shows the prize that a turntable's spin has won. */
  #onSpun: (award: string) => void = () => {};

  constructor(dungeon: AsgardIndianaService) {
    this.#dungeon = dungeon;
  }
  get #round() {
    return this.#dungeon.round;
  }

  /** Takes what lies on a plot. A turntable first shows its prizes. */
  take({ type, plot: location, stage }: Plot): void {
    if (stage || this.#dungeon.isBusy) return;
    if (type === plotType.chest) SocketControl.send(AWARDBOX, { location }, this.awardBoxCall, this);
    else if (type === plotType.turntable) this.#ask(location, wheel.prizes);
    else if (type === plotType.buff) SocketControl.send(BUFF, { location }, this.buffCall, this);
    else SocketControl.send(PROP, { location }, this.propCall, this);
  }
  awardBoxCall({ award, locationMap }: Replies[typeof AWARDBOX], { location }: Requests[typeof AWARDBOX]): void {
    const isSilent = this.#dungeon.auto.isOn('claims');
    MaterilDataManager.add(award, USEIngotMsg.ASGARD_BOX_ADD, isSilent ? SILENT : undefined);
    this.#dungeon.finish([location], locationMap);
  }
  buffCall({ addUpBuff, locationMap }: Replies[typeof BUFF], { location }: Requests[typeof BUFF]): void {
    this.#round.addUpBuff = addUpBuff;
    this.#pickedUp([location], locationMap);
  }
  propCall({ locationMap, ...held }: Replies[typeof PROP], { location }: Requests[typeof PROP]): void {
    this.#setHeld(held.drugNum, held.runesNum);
    this.#pickedUp([location], locationMap);
  }
  /** Takes the numbers of elixirs and runes. The server leaves out a number that hasn't changed. */
  #setHeld(drugNum: number, runesNum: number): void {
    this.#round.yaoNum = drugNum || this.#round.yaoNum;
    this.#round.fuNum = runesNum || this.#round.fuNum;
  }
  #pickedUp(plots: readonly number[], locationMap: Replies[typeof PROP]['locationMap']): void {
    const things = pickUpsAmong(this.#dungeon.currMapInfo.filter(({ plot }) => plots.includes(plot)));
    // Before the round changes: the counters wait until the things have flown to them.
    if (things.length) Message.send(MsgCMD.ASGARD_PROP_SELECT, things);
    this.#dungeon.finish(plots, locationMap);
  }

  // ---- turntables

  #ask(location: number, format: number): void {
    const fields = { type: plotType.turntable, location, format };
    SocketControl.send(ZHUANPAN, fields, this.zhuanpanCall, this);
  }
  /** The prize is credited by the reply. `onSpun` only shows it. */
  spin(plot: number, onSpun: (award: string) => void): void {
    if (this.#dungeon.isBusy || this.#round.location.includes(plot)) return;
    this.#onSpun = onSpun;
    this.#ask(plot, wheel.spin);
  }
  zhuanpanCall(reply: Replies[typeof ZHUANPAN], { location, format }: Requests[typeof ZHUANPAN]): void {
    if (format === wheel.prizes) {
      this.#showPrizes(
        location,
        reply.turntablePond.map(({ key }) => Number(key)),
      );
      return;
    }
    MaterilDataManager.add(reply.award, USEIngotMsg.ASGARD_GUY_ADD, SILENT);
    this.#dungeon.finish([location], reply.locationMap);
    this.#onSpun(reply.award);
  }
  #showPrizes(plot: number, pond: readonly number[]): void {
    const prizes = this.#tempTurntablePond.get(plot) ?? shuffled(pond, Math.random);
    if (prizes.length) this.#tempTurntablePond.set(plot, prizes);
    getInstance('ViewControl').addSmallPanel(makeView('AsgardIndianaGuy', { plot, prizes }));
  }
  /** Called on a new layer, whose turntables have other prizes. */
  forgetTurntables(): void {
    this.#tempTurntablePond.clear();
  }

  // ---- elixirs and runes

  /** How many more elixirs or runes the player may use in this round. Ours: the settings. */
  usesLeft(type: typeof plotType.drug | typeof plotType.rune): number {
    const { yaoUseNum, fuUseNum } = this.#round;
    const isDrug = type === plotType.drug;
    const limit = numberSetting(isDrug ? 'palace_drug_limit' : 'palace_runes_limit');
    return Math.max(0, limit - (isDrug ? yaoUseNum : fuUseNum));
  }
  /** Whether the player has an elixir or a rune that he may still use. If not, he is told why. */
  mayUse(type: typeof plotType.drug | typeof plotType.rune): boolean {
    const isDrug = type === plotType.drug;
    const held = isDrug ? this.#round.yaoNum : this.#round.fuNum;
    if (this.usesLeft(type) <= 0) TipsControl.show(isDrug ? T.ASGARD_17 : T.ASGARD_18);
    else if (held <= 0) TipsControl.show(isDrug ? T.ASGARD_19 : T.ASGARD_20);
    else return true;
    return false;
  }
  heal(hero: HeroInfo): void {
    if (!this.mayUse(plotType.drug)) return;
    if (this.#dungeon.party.damageOf(hero) === 0) TipsControl.show(T.ASGARD_48);
    else this.#use(plotType.drug, hero.heroId);
  }
  /** Beats a guard without a fight. */
  dispel({ plot }: Plot): void {
    if (this.#dungeon.fights.tempPlotId === plot) TipsControl.show(T.ASGARD_46);
    else if (this.mayUse(plotType.rune)) this.#use(plotType.rune, plot);
  }
  #use(type: number, parameter: number): void {
    if (!this.#dungeon.isBusy) SocketControl.send(USEPROP, { type, parameter }, this.usePropCall, this);
  }
  usePropCall(reply: Replies[typeof USEPROP], { type, parameter }: Requests[typeof USEPROP]): void {
    if (type === plotType.drug) {
      this.#round.yaoUseNum = reply.employDrugNum;
      this.#round.yaoNum--;
      // A healed hero can fight again.
      this.#dungeon.fights.resume();
      this.#dungeon.party.setHeroHP(reply.heroHarmMap);
      return;
    }
    this.#round.fuUseNum = reply.employRunesNum;
    this.#round.fuNum--;
    MaterilDataManager.add(reply.award, USEIngotMsg.ASGARD_BOX_ADD, SILENT);
    awardTishi(reply.award);
    this.#dungeon.finish([parameter], reply.locationMap);
  }

  // ---- the automatic claim

  /** Takes all finds for which the player has switched that on. Returns false if there are none. */
  takeAll(): boolean {
    const { auto, currMapInfo, isBusy } = this.#dungeon;
    const finds = findsOn(currMapInfo);
    const pickUps = pickUpsAmong(finds);
    const wanted = finds.filter((it) => auto.isOn(pickUps.includes(it) ? 'picksUp' : 'claims'));
    if (!wanted.length || isBusy) return false;
    SocketControl.send(AUTO, { parameter: wanted.map(({ plot }) => plot).join('#') }, this.autoCall, this);
    return true;
  }
  autoCall({ msg, locationMap }: Replies[typeof AUTO], { parameter }: Requests[typeof AUTO]): void {
    const {
      drugNum = '',
      runesNum = '',
      addUpBuff = '',
      award = '',
    } = swichParm(msg) as Partial<Record<string, string>>;
    this.#setHeld(Number(drugNum), Number(runesNum));
    this.#round.addUpBuff = addUpBuff || this.#round.addUpBuff;
    MaterilDataManager.add(award, USEIngotMsg.ASGARD_GUY_ADD, SILENT);
    this.#pickedUp(idsIn(parameter), locationMap);
    if (award) awardTishi(award, T.ASGARD_23);
  }
}
