import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { idsIn } from '../../../core/parse.ts';
import { getInstance, makeView, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Replies, Requests } from '../../../schema/types.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { PropParsingTools } from '../../bag/items/PropParsingTools.ts';
import type { ArtifactInfo } from '../ArtifactInfo.ts';
import { getMaxAttData, getMaxSkillData } from '../previews.ts';
import { recyclingReturns, trainingReturns } from '../returns.ts';
import { tip } from '../tables.ts';
import { getClassConfigArr } from '../talents.ts';
import { RelicGrowth } from './RelicGrowth.ts';
import { artifactSort, sortQuality } from './RelicStock.ts';

const isOpen = (): boolean => getInstance('ArtifactViewControl').isCanOpen();

/** Asks before trained relics are recycled. */
function confirmTrained(yes: () => void): void {
  const question = makeView('ArenaTipPanel', { title: T.TISHI, content: T.ARTIFACT_LAB13, yes });
  getInstance('ViewControl').addSmallPanel(question);
}

/**
 * The player's relics. Below it lie `RelicStock`, `RelicSlots` and `RelicGrowth`; this layer adds red dots, recycling,
 * rebirth and the lock.
 */
export class ArtifactService extends RelicGrowth {
  readonly REBORN_ARTIFACT = 31205;
  readonly RECOVER_ARTIFACT = 31209;
  readonly ARTIFACT_LOCK = 31210;

  readonly getClassConfigArr = getClassConfigArr;
  readonly getMaxAttData = getMaxAttData;
  readonly getMaxSkillData = getMaxSkillData;

  /** What is ticked in the bag's recycling pop-up. */
  recoverInfo: ArtifactInfo[] = [];

  // ---- red dots, which only deployed heroes have

  getRedPoint(heroId: number): boolean {
    if (!isOpen()) return false;
    const wornId = getInstance('HeroService').getIsDressArtifact(heroId);
    if (wornId === 0) return this.getIsDressRed();
    const relic = this.getArtifactInfo(wornId);
    return relic !== undefined && (relic.getLvRedPoint() || relic.getClassLvRed() || relic.getSatrRedPoint());
  }
  /** There is a relic that nobody wears. */
  getIsDressRed(): boolean {
    return this.infoArr.some((it) => !it.getIsDress());
  }
  allRedPoint(): boolean {
    return getInstance('HeroService').someDeployed(({ heroId }) => this.getRedPoint(heroId));
  }

  // ---- ticking relics in the bag

  getRecoverData(): ArtifactInfo[] {
    return this.getArtifactPanel();
  }
  getIsRecoverById(id: number): boolean {
    return this.recoverInfo.some((it) => it.id === id);
  }
  /** Ticks a relic. False when the player is asked first. */
  getRecoverIsSelect(relic: ArtifactInfo): boolean {
    if (!relic.getIsUp()) this.setRecoverInfo(relic);
    else {
      confirmTrained(() => {
        this.setRecoverInfo(relic);
        Message.send(MsgCMD.ARTIFACT_RE_SELECT_WON);
      });
    }
    return !relic.getIsUp();
  }
  setRecoverInfo(relic: ArtifactInfo): void {
    if (!this.getIsRecoverById(relic.id)) this.recoverInfo.push(relic);
  }
  delRecoverInfo(relic: ArtifactInfo): void {
    this.recoverInfo = this.recoverInfo.filter(({ id }) => id !== relic.id);
  }
  removeRecover(): void {
    this.recoverInfo = [];
  }
  /** What the ticked relics give when they are recycled. */
  getRecoverProp(): PropParsingTools[] {
    return PropParsingTools.PropParsing(recyclingReturns(this.recoverInfo));
  }
  recoverMsg(): void {
    this.#recycle(this.recoverInfo);
  }

  // ---- recycling

  getCanDecomposeArr(): ArtifactInfo[] {
    return this.infoArr.filter((it) => it.isExpendable).sort(artifactSort);
  }
  recoveryAward(ids: readonly number[]): string {
    return recyclingReturns(this.#withIds(ids));
  }
  /** Recycles these and no others, whatever is ticked in the bag. */
  recovery(ids: readonly number[] | undefined): void {
    if (ids) this.#recycle(this.#withIds(ids));
    else TipsControl.showById(tip.nothingToDecompose);
  }
  /** The relics of some qualities that can be recycled, and what they give. */
  canRecovery(qualities: ReadonlySet<number>): { award: string; idNum: number[] } {
    const relics = this.infoArr.filter((it) => qualities.has(it.getQuailty()) && it.isExpendable);
    return { award: recyclingReturns(relics), idNum: relics.map(({ id }) => id) };
  }
  /** Recycles all relics of a quality that are neither worn nor locked. */
  batchRePlan(quality: number): void {
    if (quality) this.recoverBatch(this.canRecovery(new Set([quality])).idNum);
  }
  /** Recycles relics. If one of them was trained, the player is asked first. */
  recoverBatch(ids: readonly number[]): void {
    const relics = this.#withIds(ids);
    if (relics.some((it) => it.getIsUp())) confirmTrained(() => this.#recycle(relics));
    else this.#recycle(relics);
  }
  #withIds(ids: readonly number[]): ArtifactInfo[] {
    return this.infoArr.filter(({ id }) => ids.includes(id));
  }
  #recycle(relics: readonly ArtifactInfo[]): void {
    const userArtifactId = relics.map(({ id }) => id).join('#');
    if (!relics.length) TipsControl.showById(tip.nothingToRecycle);
    else if (!relics.every((it) => it.isExpendable)) TipsControl.show(T.RELIC_IN_USE);
    else SocketControl.send(this.RECOVER_ARTIFACT, { userArtifactId }, this.recoverCall, this);
  }
  recoverCall({ award }: Replies[31209], { userArtifactId }: Requests[31209]): void {
    this.removeRecover();
    for (const id of idsIn(userArtifactId)) this.delInfoById(id);
    MaterilDataManager.add(award, USEIngotMsg.ARTIFACT_RECOVER_ADD);
    this.listChanged();
  }

  // ---- rebirth

  /** Without relics that have gained experience but no level yet: their rebirth would return nothing. */
  getCanBeRebornArr(): ArtifactInfo[] {
    return this.infoArr.filter((it) => it.getLv() + it.getStarLv() > 0 && it.isExpendable).sort(sortQuality);
  }
  beRebornAward(id: number): string {
    const relic = this.getArtifactInfo(id);
    return relic && !relic.getIsDress() ? trainingReturns(relic) : '';
  }
  /** The shrine has checked the price. */
  beReborn(artifactId: number): void {
    if (!this.getArtifactInfo(artifactId)?.isExpendable) TipsControl.show(T.RELIC_IN_USE);
    else SocketControl.send(this.REBORN_ARTIFACT, { artifactId }, this.beRebornCall, this);
  }
  beRebornCall({ msg, userArtifact }: Replies[31205]): void {
    this.settle(msg, USEIngotMsg.EQUIP_HUISHOU, USEIngotMsg.EQUIP_HUISHOU);
    const relic = userArtifact && this.getArtifactInfo(userArtifact.id);
    if (!relic) {
      console.warn('圣物重生出错请检查');
      return;
    }
    relic.setArtifactData(userArtifact);
    getInstance('ShrineService').setBeRebornId(0);
    this.listChanged();
  }

  // ---- the lock

  artifactLock(relic: ArtifactInfo): void {
    const request = { userArtifactIdList: String(relic.id), lock: relic.getIsLock() ? 0 : 1 };
    SocketControl.send(this.ARTIFACT_LOCK, request, this.lockCall, this);
  }
  lockCall({ updataArtifactList }: Replies[31210]): void {
    for (const { id, isLock } of updataArtifactList) this.getArtifactInfo(id)?.setIsLock(isLock);
    this.dropUnfitMaterials();
    Message.send(MsgCMD.ARTIFACT_LOCK);
    // A locked copy can't be used for another relic's star.
    this.refreshDots();
  }
}
register('ArtifactService', ArtifactService);
