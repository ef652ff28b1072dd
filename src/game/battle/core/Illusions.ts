import { isGiven } from '../../../core/parse.ts';
import { type BuffEntry, effectEntry, removalEntry } from './entries.ts';
import type { Fight } from './Fight.ts';
import type { Actor } from './FightActor.ts';
import { type Amounts, FightBuffInfo } from './FightBuffInfo.ts';
import type { FightHeroInfo } from './FightHeroInfo.ts';
import { type BuffRecord, type Camp, type Logic, type MainBuff, Occasion, TimeType } from './vocabulary.ts';

/** Backdrops and skeletons of the live illusions, the newest last. */
export interface IllusionLook {
  readonly bg: readonly string[];
  readonly sk: readonly string[];
}

/** Whoever casts it, an illusion of scope 1 works on camp 0 and any other on camp 1. */
const campOfIllusion = ({ scope }: BuffRecord): Camp => (scope === 1 ? 0 : 1);

/** The buffs that change the whole field. No unit bears them: they work on every living unit of a camp. */
export class Illusions {
  // Both are replaced, never changed, so that records can keep them.
  /** Oldest first. */
  huanjingBuff: readonly FightBuffInfo[] = [];
  hjRes: IllusionLook = { bg: [], sk: [] };
  readonly #fight: Fight;
  /** What each illusion has added to each unit. */
  readonly #given = new Map<FightBuffInfo, Map<FightHeroInfo, Amounts>>();

  constructor(fight: Fight) {
    this.#fight = fight;
  }

  add(record: BuffRecord, caster: Actor, mainBuff: MainBuff, logic: Logic): FightBuffInfo {
    const layer = new FightBuffInfo(record, caster, caster, mainBuff);
    layer.addNum(record.time, logic);
    this.huanjingBuff = [...this.huanjingBuff, layer];
    this.#given.set(layer, new Map());
    this.pushHJRes(record);
    for (const unit of this.#unitsUnder(layer)) this.hJBuffToHero(layer, unit);
    return layer;
  }

  /** A unit that enters later gets what the others have. */
  addHjToNewHero(unit: FightHeroInfo): void {
    for (const layer of this.huanjingBuff)
      if (campOfIllusion(layer.config) === unit.camp) this.hJBuffToHero(layer, unit);
  }

  /** No attribute goes below 0 by an illusion. */
  hJBuffToHero(layer: FightBuffInfo, unit: FightHeroInfo): void {
    layer.target = unit;
    layer.activation();
    const given = layer.amounts.map(([key, amount]) => [key, Math.max(amount, -unit.data[key])] as const);
    for (const [key, amount] of given) unit.addAttribute(key, amount);
    this.#given.get(layer)?.set(unit, given);
  }

  /** The caster's turn has come: those of its illusions that wait for it take effect on every unit. */
  showOnTurnOf(caster: Actor): BuffEntry[] {
    return this.huanjingBuff
      .filter(({ self, config }) => self === caster && config.occasion === Occasion.castersTurn)
      .flatMap((layer) =>
        this.#unitsUnder(layer).map((unit) => {
          layer.target = unit;
          layer.activation();
          layer.showEffect(Occasion.castersTurn);
          return effectEntry(layer);
        }),
      );
  }

  hJBuffNextRound(): void {
    for (const layer of this.huanjingBuff) layer.nextRound(TimeType.round);
  }

  /** Dispels up to `num` illusions of a buff record, the newest first. */
  quSanHJBuff(buffId: number, num: number): void {
    const newestFirst = this.huanjingBuff.filter(({ config }) => config.id === buffId).reverse();
    for (const layer of newestFirst.slice(0, Math.max(num, 0))) layer.costBuff();
  }

  /** Called by the layer as it ends. */
  removeHJBuff(layer: FightBuffInfo): void {
    for (const [unit, given] of this.#given.get(layer) ?? []) {
      for (const [key, amount] of given) unit.addAttribute(key, -amount);
    }
    this.#given.delete(layer);
    this.huanjingBuff = this.huanjingBuff.filter((it) => it !== layer);
    const isStillShown = this.huanjingBuff.some(({ config }) => config.changeAction === layer.config.changeAction);
    if (!isStillShown) this.pushHJRes(layer.config, false);
    layer.target.removeBuffInfo.push(removalEntry(layer));
    this.#fight.log.write(layer.name, '幻境结束');
  }

  pushHJRes({ changeAction: path }: BuffRecord, isAdd = true): void {
    if (!isGiven(path)) return;
    const list = path.endsWith('.sk') && path.indexOf('.sk') === path.length - 3 ? 'sk' : 'bg';
    const others = this.hjRes[list].filter((other) => other !== path);
    this.hjRes = { ...this.hjRes, [list]: isAdd ? [...others, path] : others };
  }

  #unitsUnder({ config }: FightBuffInfo): FightHeroInfo[] {
    return this.#fight.heroManager.getHerosByCampAndIsDead(campOfIllusion(config));
  }
}
