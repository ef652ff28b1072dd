import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { ParseData4 } from '../../../core/parse.ts';
import { getInstance } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import type { Replies, Requests, UserArtifactInfo } from '../../../schema/types.ts';
import { Sound } from '../../../ui/Sound.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { TaskDataMsg } from '../../common/conditions.ts';
import { type Attributes, addProperty, noAttributes } from '../../hero/power/attributes.ts';
import { ArtifactInfo } from '../ArtifactInfo.ts';
import type { RelicRow } from '../tables.ts';

declare module '../../../core/Message.ts' {
  interface EventData {
    /** After feeding: the levels that were gained, five at most. */
    ARTIFACT_GET_MSG: { upLv: number } | undefined;
  }
}

/** A row of the list in which a hero changes his relic. */
export interface ChangeEntry {
  artifact: ArtifactInfo;
  /** The relic that he wears. */
  artifactId: number;
}

/** The number that names the relics in `initPower`. */
const RELIC_POWER = 6;
/** The VIP privilege that says how many relics the bag holds. */
const BAG_ROOM = 2;

const sortPower = (one: ArtifactInfo, other: ArtifactInfo): number => other.getPower() - one.getPower();
/** The best first, and each kind together. */
export const sortQuality = (one: ArtifactInfo, other: ArtifactInfo): number =>
  other.getQuailty() - one.getQuailty() || one.artifactId - other.artifactId;
/** The least first. */
export const artifactSort = (one: ArtifactInfo, other: ArtifactInfo): number => sortQuality(other, one);

/** The first layer of `ArtifactService`: the player's relics, and who wears them. */
export class RelicStock {
  readonly DRESS_ARTIFACT = 31203;
  readonly REMOVE_ARTIFACT = 31204;

  /** The player's relics, in the order in which they came. */
  infoArr: ArtifactInfo[] = [];

  // ---- the list

  /** Fetches nothing: the list is always current. */
  getMsg(_isRefresh?: boolean): void {
    Message.send(MsgCMD.ARTIFACT_GET_MSG);
  }
  getMsgCall({ userArtifact }: Replies[1000257]): void {
    this.infoArr = userArtifact.map((it) => new ArtifactInfo(it));
    getInstance('PowerUtil').initPower(RELIC_POWER);
    this.listChanged();
  }
  newRelicsCall({ artifactStr }: Replies[1100257]): void {
    this.addNewInfo(artifactStr);
  }
  addNewInfo(artifactStr: string): void {
    if (!artifactStr) return;
    for (const numbers of ParseData4(artifactStr, '#', ',') ?? []) {
      const [id = 0, artifactId = 0, artifactLv = 0, artifactStar = 0, artifactExp, artifactStage = 0] = numbers;
      if (artifactExp === undefined || this.getArtifactInfo(id)) continue;
      const record = { id, artifactId, artifactLv, artifactStar, artifactExp, artifactStage, isLock: 0 };
      this.infoArr.push(new ArtifactInfo(record));
    }
    this.listChanged();
  }
  delInfoById(id: number): void {
    const index = this.infoArr.findIndex((it) => it.id === id);
    if (index < 0) console.warn('圣物删除错误请检查');
    else this.infoArr.splice(index, 1);
  }

  getArtifactArr(): readonly ArtifactInfo[] {
    return this.infoArr;
  }
  getArtifactInfo(id: number): ArtifactInfo | undefined {
    return this.infoArr.find((it) => it.id === id);
  }
  /** The relic of the selected hero. */
  getArtifactData(): ArtifactInfo | undefined {
    return this.getArtifactInfo(getInstance('HeroService').getHeroDataById()?.getArtifact() ?? 0);
  }
  /** Another player's relic, for its tip. */
  relicOf(record: UserArtifactInfo): ArtifactInfo {
    return new ArtifactInfo(record, false);
  }
  getConfig(id: number): RelicRow | null {
    return Table.get('artifactConfig', id);
  }
  /** There is no room for another one. A room of 0 has no limit. */
  isMaxPackage(): boolean {
    const room = getInstance('VipService').getTypeAuthorityNum(BAG_ROOM);
    return room > 0 && this.infoArr.length >= room;
  }
  getAllProperty(): Attributes {
    return this.infoArr.reduce((sum, it) => addProperty(sum, it), noAttributes());
  }

  // ---- wearing

  /** The trained relics by power, then the others by quality. */
  getChangeData(): ArtifactInfo[] {
    const trained = this.infoArr.filter((it) => it.getIsUp());
    return [...trained.sort(sortPower), ...this.infoArr.filter((it) => !it.getIsUp()).sort(sortQuality)];
  }
  /** The relics of `getChangeData` with the worn one in front. */
  getMyDressChangeData(artifactId: number): ChangeEntry[] {
    return this.getChangeData()
      .sort((one, other) => Number(other.id === artifactId) - Number(one.id === artifactId))
      .map((artifact) => ({ artifact, artifactId }));
  }

  /** `beforeHeroId` is who wears it now; 0: nobody. */
  changeArtifact(relic: ArtifactInfo, heroId: number, beforeHeroId: number): void {
    const hero = getInstance('HeroService').getHeroDataById(heroId);
    if (!hero) return;
    const request = { heroId: hero.heroId, artifactId: relic.id, beforeHeroId };
    SocketControl.send(this.DRESS_ARTIFACT, request, this.changeCall, this);
  }
  changeCall({ userHero }: Replies[31203], { heroId, artifactId }: Requests[31203]): void {
    const heroes = getInstance('HeroService');
    const hero = heroes.getHeroDataById1(heroId);
    if (!hero) {
      console.warn(`穿戴圣物获取英雄数据错误英雄ID${heroId}`);
      return;
    }
    const before = heroes.getHeroNameByArtifactId(artifactId);
    before?.setArtifact(0);
    before?.refreshPower();
    hero.setArtifact(userHero?.artifact ?? artifactId);
    this.#wearingChanged(heroId, MsgCMD.ARTIFACT_DRESS_MSG);
  }

  removeArtifact(heroId: number): void {
    if (!getInstance('HeroService').getHeroDataById1(heroId)?.getArtifact()) return;
    SocketControl.send(this.REMOVE_ARTIFACT, { heroId }, this.removeCall, this);
  }
  removeCall({ userHero }: Replies[31204], { heroId }: Requests[31204]): void {
    if (!userHero) return;
    const hero = getInstance('HeroService').getHeroDataById1(userHero.heroId);
    if (!hero) {
      console.warn(`卸下圣物获取英雄数据错误英雄ID${heroId}`);
      return;
    }
    hero.setArtifact(userHero.artifact);
    this.#wearingChanged(hero.heroId, MsgCMD.ARTIFACT_REMOVE_MSG);
  }
  #wearingChanged(heroId: number, event: typeof MsgCMD.ARTIFACT_DRESS_MSG | typeof MsgCMD.ARTIFACT_REMOVE_MSG): void {
    this.setShowAtt(heroId);
    Message.send(event);
    this.refreshDots();
    getInstance('TaskDataManger').isSucceed(TaskDataMsg.SHENGWU_NUM, 1);
  }

  // ---- for the replies of all layers

  /** Computes the power anew after a hero's relic has changed; he may stand outside the line-up. */
  protected setShowAtt(heroId: number): void {
    const hero = getInstance('HeroService').getHeroDataById1(heroId);
    hero?.setShowAtt();
    hero?.refreshPower();
    getInstance('PowerUtil').refreshPower();
  }
  protected listChanged(fed?: { upLv: number }): void {
    Message.send(MsgCMD.ARTIFACT_GET_MSG, fed);
    Message.send(MsgCMD.PACK_UPDATA);
    this.refreshDots();
  }
  /** A hero's relic has taken a step, and others have gone into it. */
  protected grown(heroId: number, spentIds: readonly number[], fed?: { upLv: number }): void {
    this.setShowAtt(heroId);
    for (const id of spentIds) this.delInfoById(id);
    this.listChanged(fed);
    Sound.playEffect('shengji.mp3');
  }
  protected settle(entries: Replies[31207]['msg'], costReason: number, awardReason: number): void {
    for (const { key, value } of entries) {
      if (key === 'cost') MaterilDataManager.sub(value, costReason);
      else if (key === 'award') MaterilDataManager.add(value, awardReason);
    }
  }
  protected refreshDots(): void {
    Message.send(MsgCMD.RUSH_HERO_RED);
    getInstance('PanelControl').refreshRed();
  }
}
