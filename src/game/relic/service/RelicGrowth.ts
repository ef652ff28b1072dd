/*
 * Raises a relic's levels, stars and classes by using up items and other relics. Levels come
 * either from the slots that `RelicSlots` fills or from items picked out of the whole stock; stars
 * and classes take spare copies of the same kind. Each way checks on the client first, sends a
 * request, and changes the relic only when the reply arrives. The reply's record is put into the
 * relic before `grown` is called, because `grown` computes the hero's power anew and then removes
 * the fed relics from `infoArr`.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { idsIn } from '../../../core/parse.ts';
import { getInstance, makeView } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Replies, Requests, UserArtifactInfo } from '../../../schema/types.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { itemType } from '../../bag/items/itemType.ts';
import { PropParsingTools } from '../../bag/items/PropParsingTools.ts';
import { refuse } from '../../common/refuse.ts';
import { isTopRow } from '../../common/rowChain.ts';
import { ArtifactInfo } from '../ArtifactInfo.ts';
import { chooseMaterials, getAllExp, type Stock, type Taken } from '../materialChoice.ts';
import { expCost, materialIds, SMALL_STONE, tip } from '../tables.ts';
import { expOf, heldOf, playerMayReach, RelicSlots, type Slot } from './RelicSlots.ts';

interface Feeding {
  heroId: number;
  /** The relics that were fed. Only the reply's handler needs them; they aren't sent. */
  costartifactId?: readonly number[];
}
/**
 * The star request. A class step sends the same shape, so both share `#stepWithCopies` and
 * `#stepTaken`.
 */
type Step = Requests[31206];

const MOST_LEVELS_SHOWN = 5;

/**
 * Built anew at each call, so the held counts are those of the moment.
 */
const stocks = (): Stock[] => materialIds().map((id) => ({ id, exp: expOf(id), held: heldOf(id) }));
const selectedHeroId = (): number => getInstance('HeroService').getSelectHeroId();

/** A relic is named by its id in the bag. */
const costOf = ({ data, num }: Slot): string =>
  data instanceof ArtifactInfo ? `${data.id}:${itemType.relic}:${num}` : `${data}:${itemType.prop}:${num}`;

/** The layer of `ArtifactService` that raises levels, stars and classes. */
export class RelicGrowth extends RelicSlots {
  readonly STAR_ARTIFACT = 31206;
  readonly UPLV_ARTIFACT = 31207;
  readonly AUTO_UPLV_ARTIFACT = 31208;
  readonly ARTIFACT_CLASS = 31211;

  // ---- levels, with the chosen materials

  artifactUpLv(relic: ArtifactInfo): void {
    // If something chosen is no longer fit, its slot is emptied and nothing is sent; the player
    // sees the smaller choice and has to confirm again.
    if (this.dropUnfitMaterials()) {
      TipsControl.show(T.RELIC_IN_USE);
      return;
    }
    const filled = this.lvCostArr.filter(({ num }) => num > 0);
    const exp = this.getCostAllExp();
    // `costExp` counts from the relic's first level, so its own experience is added in. With rows
    // at 100 and 300, a relic at 80 that is fed 250 has 330 and reaches the row at 300.
    const target = this.getTargetLvByExp(relic.getExp() + exp, relic);
    // The tests run from left to right and stop at the first failure, so the player gets one
    // message at most; empty slots end it silently.
    if (!filled.length || !target || !playerMayReach(target, true) || !this.judgeProp(expCost(exp), true)) return;
    const request = {
      heroId: selectedHeroId(),
      artifactId: relic.id,
      optionalCost: filled.map(costOf).join('#'),
      costartifactId: filled.flatMap(({ data }) => (data instanceof ArtifactInfo ? data.id : [])),
    };
    // The closure keeps this request for the handler, which must remove the relics that were sent,
    // whatever the slots hold by then.
    SocketControl.send(this.UPLV_ARTIFACT, request, (reply) => this.artifactUpLvCall(reply, request), this);
  }
  /**
   * Serves both ways of levelling. The request of `autoUpLv` names no fed relics, so the default
   * leaves the list as it is.
   */
  artifactUpLvCall({ userArtifact, msg }: Replies[31207], { heroId, costartifactId = [] }: Feeding): void {
    const relic = userArtifact && this.getArtifactInfo(userArtifact.id);
    if (!relic) {
      console.warn('圣物强化数据异常请检查');
      return;
    }
    // Taken before the new record goes in, while the relic still has its old level. From level 3
    // to 12 the gain is 9, and 5 is passed on.
    const upLv = Math.min(userArtifact.artifactLv - relic.getLv(), MOST_LEVELS_SHOWN);
    relic.setArtifactData(userArtifact);
    this.removeSelectCost();
    this.settle(msg, USEIngotMsg.ARTIFACT_UPLV_SUB, USEIngotMsg.ARTIFACT_UPLV_ADD);
    TipsControl.showById(tip.levelled);
    this.grown(heroId, costartifactId, { upLv });
  }

  // ---- a number of levels at once

  addAutoLvPanel(relic: ArtifactInfo): void {
    if (!this.mayFeed(relic)) return;
    // `autoUpLv` draws on the whole stock and ignores the slots, so an earlier choice is dropped
    // here.
    this.removeSelectCost();
    Message.send(MsgCMD.ARTIFACT_SELECT_OVER);
    getInstance('ViewControl').addSmallPanel(makeView('ArtifactAutoUpPanel', relic));
  }
  /** The experience that all items of the player would give. */
  getExpMax(): number {
    // Relics don't count here, only items: 3 held at 100 each and 2 at 500 make 1300.
    return stocks().reduce((sum, { exp, held }) => sum + exp * held, 0);
  }
  /** Whether the relic can gain so many levels; with `isTip` the player is told why not. */
  getNextLv(levels: number, relic: ArtifactInfo, isTip = false): boolean {
    const target = relic.getLvConfig(levels);
    if (!target) return refuse(isTip, tip.topLevel);
    if (levels < 1 || relic.getExp() + this.getExpMax() < target.costExp) return refuse(isTip, tip.tooLittleExp);
    return this.judgeProp(relic.getUpCosStr(levels), isTip) && playerMayReach(target, isTip);
  }
  /** The most levels that it can gain, but at least one. */
  getMaxLvData(relic: ArtifactInfo): number {
    let levels = 0;
    // Tries one level more each time, without tips, and stops at the first refusal.
    while (this.getNextLv(levels + 1, relic)) levels++;
    // A result of 1 doesn't prove that one level is possible, which is why `autoUpLv` asks
    // `getNextLv` again.
    return Math.max(levels, 1);
  }
  /** The items that so many levels take, and their experience. What one level lacks is counted in small stones. */
  getPropDataByNeedLv(levels: number, relic: ArtifactInfo): { prop: Taken[]; maxExp: number } {
    const target = relic.getLvConfig(levels);
    if (!target) return { prop: [], maxExp: 0 };
    const needed = target.costExp - relic.getExp();
    const prop = chooseMaterials(stocks(), needed);
    const maxExp = getAllExp(prop);
    const stone = prop.find(({ id, exp }) => id === SMALL_STONE && exp > 0);
    // Raises the count inside `prop`, while `maxExp` keeps the sum from before. If 250 is needed,
    // 200 is chosen and a small stone gives 20, then ceil(50 / 20) = 3 stones are added and
    // `maxExp` stays 200.
    if (stone && levels === 1 && maxExp < needed) stone.num += Math.ceil((needed - maxExp) / stone.exp);
    return { prop, maxExp };
  }
  /** False when the player is told why not. */
  autoUpLv(relic: ArtifactInfo, levels: number): boolean {
    if (!this.getNextLv(levels, relic, true)) return false;
    const { prop } = this.getPropDataByNeedLv(levels, relic);
    // Cuts off the entries after the last one in use but keeps zeros before it: counts 0, 3, 0
    // send the first two entries.
    const costBunch = prop
      .slice(0, prop.findLastIndex(({ num }) => num > 0) + 1)
      .map(({ id, num }) => `${id}:${itemType.prop}:${num}`)
      .join('#');
    // `targetLv` carries the number of levels to gain, not the level to arrive at.
    const request = { heroId: selectedHeroId(), artifactId: relic.id, targetLv: levels, costBunch };
    SocketControl.send(this.AUTO_UPLV_ARTIFACT, request, (reply) => this.artifactUpLvCall(reply, request), this);
    return true;
  }

  // ---- stars and classes

  /** The spare copies of a kind. */
  getOkSatrData(configId: number): ArtifactInfo[] {
    return this.infoArr.filter((it) => it.artifactId === configId && it.isSpare);
  }
  getArtifactNumById(configId: number): number {
    return this.getOkSatrData(configId).length;
  }
  /** Whether there are `count` spare copies of a kind. It stops when it has found them. */
  hasSpare(configId: number, count: number): boolean {
    let found = 0;
    // `found` rises only for a relic that passes both tests before it. A count of 0 or less is met
    // without a search.
    return count <= 0 || this.infoArr.some((it) => it.artifactId === configId && it.isSpare && ++found >= count);
  }

  handleSatr(relic: ArtifactInfo, heroId: number): void {
    const row = relic.getStarConfig();
    if (!row) return;
    if (isTopRow(row)) refuse(true, tip.topStar);
    else if (relic.getLv() < row.reinforceLv) refuse(true, tip.relicLevel, row.reinforceLv);
    else {
      const step = this.#stepWithCopies(relic, heroId, row.cost);
      if (step) SocketControl.send(this.STAR_ARTIFACT, step, this.satrCall, this);
    }
  }
  satrCall({ userArtifact }: Replies[31206], step: Step): void {
    this.#stepTaken(userArtifact, step);
  }

  classLvUp(relic: ArtifactInfo, heroId: number): void {
    const row = relic.getClassLvConfig();
    if (!relic.getConfig()) refuse(true, tip.tooFast);
    if (!row || isTopRow(row)) return;
    if (relic.getLv() < row.needLv) refuse(true, tip.relicLevel, row.needLv);
    else if (this.judgeProp(row.costProp, true)) {
      const step = this.#stepWithCopies(relic, heroId, row.cost);
      if (step) SocketControl.send(this.ARTIFACT_CLASS, step, this.classLvUpCall, this);
    }
  }
  classLvUpCall({ userArtifact, cost }: Replies[31211], step: Step): void {
    if (!userArtifact) return;
    // Stands after the test above, so a reply without a relic takes no items away.
    MaterilDataManager.sub(cost, USEIngotMsg.ARTIFACT_CLASSSUB);
    this.#stepTaken(userArtifact, step);
  }

  /** Names the first spare copies. When there are too few, the player is told where more come from. */
  #stepWithCopies(relic: ArtifactInfo, heroId: number, count: number): Step | undefined {
    // The relic itself must not be among the copies, or it would be named as its own material and
    // removed from the list.
    const copies = this.getOkSatrData(relic.artifactId).filter((it) => it !== relic);
    if (copies.length >= count) {
      const costArtifact = copies.slice(0, count).map(({ id }) => id);
      return { heroId, artifactId: relic.id, costArtifact: costArtifact.join('#') };
    }
    new PropParsingTools(`${relic.artifactId}:${itemType.relic}:${count}`).addSource();
    refuse(true, tip.tooFew);
    return undefined;
  }
  #stepTaken(record: UserArtifactInfo | undefined, { heroId, costArtifact }: Step): void {
    const relic = record && this.getArtifactInfo(record.id);
    if (!relic) {
      console.warn('圣物升星数据异常请检查');
      return;
    }
    relic.setArtifactData(record);
    // Ids of 0 are left out, since `delInfoById` warns about an id that it can't find.
    this.grown(heroId, idsIn(costArtifact).filter(Boolean));
  }
}
