import { MsgCMD } from '../../core/events.ts';
import { Message } from '../../core/Message.ts';
import { getInstance, makeView } from '../../core/registry.ts';
import { SocketControl } from '../../core/SocketControl.ts';
import { TxtContents as T } from '../../core/texts.ts';
import type { MapStringInfo, Replies } from '../../schema/types.ts';
import { TipsControl } from '../../ui/TipsControl.ts';
import { MaterilDataManager, SILENT } from '../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../bag/gains/USEIngotMsg.ts';
import { awardTishi } from '../common/gainTips.ts';
import { affairType } from '../task/assistant/affairs.ts';
import type { AsgardIndianaService } from './AsgardIndianaService.ts';
import { getMaxLayer, plotsWithContent } from './layers.ts';
import { BOSS_PLOT } from './map.ts';

const FASTFIGHT = 201930;
const SAODANG = 201952;
const FASTFIGHT1 = 201953;

/** How many layers of a round can be cleared with one request each. */
const QUICK_LAYERS = 5;

/** The award of one layer of a sweep or a run. */
export interface LayerAward {
  layer: number;
  award: string;
}
const readAwards = (entries: readonly MapStringInfo[]): LayerAward[] =>
  entries.map(({ key, value }) => ({ layer: Number(key), award: value })).sort((a, b) => a.layer - b.layer);
const joined = (awards: readonly LayerAward[]): string =>
  awards
    .map(({ award }) => award)
    .filter(Boolean)
    .join('#');

const isMaidRun = () => getInstance('PublicGame2Fun').isMaidRun();
const hasReachedTop = () => getInstance('UserDataModel').palaceTter >= getMaxLayer();

/** Whole layers at once: the sweep at the start of a round, the quick clear of a layer, and the run to the top. */
export class LayerRuns {
  readonly #dungeon: AsgardIndianaService;
  /** What the daily assistant has gained so far. */
  #gained: string[] = [];

  constructor(dungeon: AsgardIndianaService) {
    this.#dungeon = dungeon;
  }
  get #round() {
    return this.#dungeon.round;
  }

  // ---- the sweep

  get isSweepDue(): boolean {
    return !this.#round.isSaoDang && this.#dungeon.party.heros.length > 0;
  }
  /** Sweeps the layers that were mastered before, once in a round. */
  saodang(): void {
    if (this.isSweepDue) SocketControl.send(SAODANG, {}, this.saodangCall, this);
  }
  saodangCall({ awardMap }: Replies[typeof SAODANG]): void {
    this.#round.isSaoDang = true;
    this.#gain(readAwards(awardMap));
  }
  #gain(awards: readonly LayerAward[]): void {
    const award = joined(awards);
    MaterilDataManager.add(award, USEIngotMsg.ASGARD_FASTFIGHT_ADD, SILENT);
    if (isMaidRun()) {
      this.#gained.push(award);
      this.doNextChore();
    } else if (awards.length) {
      getInstance('ViewControl').addSmallPanel(makeView('AsgardIndianaSaoDang', awards), -1, false, true);
    }
  }

  // ---- one layer, or all up to the top

  /** A player who has reached the top in some round runs there at once. For others, this clears the present layer. */
  quickFight(): void {
    if (!this.#dungeon.party.heros.length) this.#dungeon.startDoubtful();
    else if (hasReachedTop()) this.fastFight1();
    else this.fastFight();
  }
  get quickWords(): string {
    return hasReachedTop() ? T.KUAISUTIAOZHAN : T.KSTZBC;
  }
  /** Whether the player, who may run to the top, is there already. */
  get isAtEnd(): boolean {
    return hasReachedTop() && !this.#canRun;
  }

  fastFight(): void {
    const { currLayer, startLayer, location } = this.#round;
    if (currLayer - startLayer >= QUICK_LAYERS) TipsControl.show(T.ASGARD_21);
    else if (location.includes(BOSS_PLOT)) TipsControl.show(T.ASGARD_40);
    else if (this.#mayGoOn()) SocketControl.send(FASTFIGHT, {}, this.fastFightCall, this);
  }
  /** False during a fight, because the player would come back from it to a map that has changed. */
  #mayGoOn(isTip = true): boolean {
    if (isTip && this.#dungeon.fights.tempPlotId) TipsControl.show(T.ASGARD_46);
    return !this.#dungeon.fights.tempPlotId && !this.#dungeon.isBusy;
  }
  fastFightCall({ award, locationMap }: Replies[typeof FASTFIGHT]): void {
    MaterilDataManager.add(award, USEIngotMsg.ASGARD_FASTFIGHT_ADD, SILENT);
    this.#dungeon.finish([], locationMap);
    if (award) awardTishi(award, T.ASGARD_22);
  }

  get #canRun(): boolean {
    return hasReachedTop() && this.#round.currLayer > 0 && this.#round.currLayer < getMaxLayer();
  }
  fastFight1(): void {
    if (!hasReachedTop()) TipsControl.show(T.ASGARD1);
    else if (this.#canRun && this.#mayGoOn()) SocketControl.send(FASTFIGHT1, {}, this.fastFightCall1, this);
  }
  fastFightCall1({ tierCount, awardMap }: Replies[typeof FASTFIGHT1]): void {
    for (let layer = this.#round.currLayer; layer <= tierCount; layer++) {
      this.#round.markDone(layer, plotsWithContent(layer));
    }
    this.#dungeon.moveTo(tierCount);
    this.#gain(readAwards(awardMap));
  }

  // ---- the daily assistant

  get hasChores(): boolean {
    return this.#round.resetTime > 0 && (!this.#round.isSaoDang || this.#canRun);
  }
  doChores(): void {
    this.#gained = [];
    this.doNextChore();
  }
  /** Picks the heroes, sweeps and runs to the top, as far as each is due. Each reply calls this again. */
  doNextChore(): void {
    const { party } = this.#dungeon;
    if (!party.heros.length) {
      party.yijianbuzhen();
      this.#dungeon.heroShangZhen();
    } else if (this.isSweepDue) this.saodang();
    else if (this.#canRun && this.#gained.length < 2 && this.#mayGoOn(false)) this.fastFight1();
    else if (this.#gained.length) {
      const award = this.#gained.filter(Boolean).join('#');
      Message.send(MsgCMD.MAID_TRANS_JKOK, { award, type: affairType.treasureDungeon });
    }
  }
}
