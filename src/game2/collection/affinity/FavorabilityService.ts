import { MsgCMD } from '../../../core/events.ts';
import { Freshness } from '../../../core/Freshness.ts';
import { Message } from '../../../core/Message.ts';
import { idsIn } from '../../../core/parse.ts';
import { getInstance, makeView, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { MaterilDataManager, SILENT } from '../../../game/bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../../game/bag/gains/USEIngotMsg.ts';
import { isPlaceOpen } from '../../../game/city/places.ts';
import { checkCost } from '../../../game/common/cost.ts';
import { GuideCMD, trigger } from '../../../game/guide/GuideCMD.ts';
import type { HeroInfo } from '../../../game/hero/HeroInfo.ts';
import { setFunByName } from '../../../login/second/PublicGame2Fun.ts';
import type { Replies, Requests } from '../../../schema/types.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { drawDialogue, type Gift, getGiftStr, giftsInOrder, givableCount, roomFor } from './gifts.ts';
import { getHeroAwards, type HeroLevel, heroLevelAt, levelsOf, stages, totalLevelAt } from './levels.ts';

declare module '../../../core/Message.ts' {
  interface EventData {
    FAVORABILITY_DUIHUA: string;
  }
}

/** The number that names affinity in `initPower`. */
const AFFINITY_POWER = 11;

const heroOf = (heroId: number): HeroInfo | null => getInstance('HeroService').getHaveHeroById(heroId);
const views = () => getInstance('ViewControl');

/** Gifts for heroes, and the levels that they bring with each hero and with all of them. */
export class FavorabilityService {
  readonly ZENGSONG = 33595;
  readonly AWARD = 33596;
  readonly OPEN = 33597;

  /** The affinity experience with all heroes together; -1 until the login has told it. */
  intimacyExp = -1;
  #claimed = new Set<number>();
  readonly #openReported = new Freshness();

  /** The hero and the gift that are selected on the gift screen; 0: none. */
  currHeroId = 0;
  currGiftId = 0;
  /** Whether one tap gives as many of the selected gift as the hero takes. */
  oneClickGift = true;

  /** The hero's level and experience and the total level as they were before the last gift. */
  lastHeroLv = 1;
  lastHeroExp = 0;
  lastAllLv = 1;
  /** A return gift that is in the bag already, but hasn't been shown. */
  tempAward = '';

  constructor() {
    setFunByName('PublicGame2Fun', 'openFavorability', this);
  }

  // ---- login

  setIntimacy(intimacyExp: number | null | undefined): void {
    if (typeof intimacyExp === 'number' && !Number.isNaN(intimacyExp)) this.intimacyExp = intimacyExp;
    getInstance('PowerUtil').initPower(AFFINITY_POWER);
    this.openFavorability();
    this.addFavAwardRed();
  }
  getMsgCall({ awardRecord }: Replies[1000327]): void {
    this.#claimed = new Set(idsIn(awardRecord));
    this.addFavAwardRed();
  }
  /** Tells the server, once after each login, that the feature is unlocked. */
  openFavorability(): void {
    if (this.#openReported.isKnown || !isPlaceOpen('affinity')) return;
    this.#openReported.renew();
    SocketControl.fetch(this.OPEN, () => {}, this);
  }

  // ---- levels

  getHeroFavInfoByExp(exp: number, heroId: number): HeroLevel | undefined {
    return heroLevelAt(exp, heroId);
  }
  /** A hero's affinity level; 0 for heroes without affinity. */
  levelOf(hero: HeroInfo | null): number {
    return (hero && this.getHeroFavInfoByExp(hero.intimacyExp, hero.heroId)?.likeLevel) ?? 0;
  }
  getAllInfoByExp(exp = this.intimacyExp): { lv: number; exp: number } | undefined {
    return totalLevelAt(exp);
  }
  get totalLv(): number {
    return this.getAllInfoByExp()?.lv ?? 0;
  }
  /** The talents that the total level has unlocked. */
  getFavAllJiaChengId(): number[] {
    const total = this.getAllInfoByExp();
    return total ? stages().flatMap(({ lv, talentId }) => (lv <= total.lv ? [talentId] : [])) : [];
  }
  /** Heroes who have affinity levels: the deployed ones first, then those with the most experience. */
  getHero(classes = 0): HeroInfo[] {
    return getInstance('HeroService')
      .getHeroByClasses(classes)
      .filter(({ heroId }) => levelsOf(heroId).length > 0)
      .sort((a, b) => Number(b.getIsBattle()) - Number(a.getIsBattle()) || b.intimacyExp - a.intimacyExp);
  }

  // ---- giving

  getGiftsSortHero(hero: HeroInfo, isSelect = false): Gift[] {
    const gifts = giftsInOrder(hero);
    if (isSelect) this.currGiftId = gifts[0]?.id ?? 0;
    return gifts;
  }
  zengSong(): void {
    const [hero, gift] = [heroOf(this.currHeroId), Table.get('likeGiftConfig', this.currGiftId)];
    if (!hero || !gift) return;
    if (roomFor(hero, gift) === 0) {
      TipsControl.show(T.FAVOR_GIFT_CAPPED);
      return;
    }
    if (!checkCost(getGiftStr(gift))) return;
    const giftNum = this.oneClickGift ? givableCount(hero, gift) : 1;
    SocketControl.send(this.ZENGSONG, { giftId: gift.id, heroId: hero.heroId, giftNum }, this.zengSongCall, this);
  }
  zengSongCall(reply: Replies[33595], request: Requests[33595]): void {
    getInstance('PlotGuideService').changeTriggerByCMD(GuideCMD.GUID1035, trigger.guideOver);
    const hero = heroOf(request.heroId);
    this.lastHeroLv = this.levelOf(hero);
    this.lastHeroExp = hero?.intimacyExp ?? 0;
    this.lastAllLv = this.totalLv;
    this.#applyGift(hero, reply);

    const line = drawDialogue(Table.getAll('likeHeroTalkConfig'), Math.random());
    if (line) Message.send(MsgCMD.FAVORABILITY_DUIHUA, line);
    if (reply.heroIntimacyExp > this.lastHeroExp) views().addSmallPanel(makeView('FavorabilityGiveOK', request));
    getInstance('PowerUtil').refreshPower();
    Message.send(MsgCMD.FAVORABILITY_ZENGSONG);
    this.addFavAwardRed();
  }
  #applyGift(
    hero: HeroInfo | null,
    { heroIntimacyExp, intimacyGiftMax, intimacyExp, award, cost }: Replies[33595],
  ): void {
    if (hero && heroIntimacyExp) hero.intimacyExp = heroIntimacyExp;
    if (hero && intimacyGiftMax) hero.intimacyGiftMax = intimacyGiftMax;
    this.intimacyExp = intimacyExp;
    if (award) {
      MaterilDataManager.add(award, USEIngotMsg.FAVORABILITY_HUILI, SILENT);
      this.tempAward = award;
    }
    MaterilDataManager.sub(cost, USEIngotMsg.FAVORABILITY_SUB);
  }

  /** The hero's thanks were closed: shows his return gift, if there is one. */
  favorabilityGiveOK(heroId: number): void {
    if (this.tempAward) views().addSmallPanel(makeView('FavorabilityHuiLi', { heroId, award: this.tempAward }));
    else this.favorabilityHuiLi(heroId);
  }
  /** The return gift was closed: shows one pop-up for a new level, the hero's or else the total one. */
  favorabilityHuiLi(heroId: number): void {
    this.tempAward = '';
    const lv = this.levelOf(heroOf(heroId));
    if (!lv) return;
    if (lv > this.lastHeroLv) views().addSmallPanel(makeView('FavorabilityUpLv', { heroId, lv }));
    else if (this.totalLv > this.lastAllLv) views().addSmallPanel(makeView('FavorabilityAllUpLv'));
  }

  // ---- awards of a hero's levels

  isReceiveAward(awardId: number): boolean {
    return this.#claimed.has(awardId);
  }
  isReached({ heroId, likeLevel }: HeroLevel): boolean {
    return this.levelOf(heroOf(heroId)) >= likeLevel;
  }
  award(row: HeroLevel): void {
    if (this.isReceiveAward(row.id)) TipsControl.show(T.WANGZUOZHANZHENG4);
    else if (!this.isReached(row)) TipsControl.show(T.FAVORABILITY3);
    else SocketControl.send(this.AWARD, { awardId: row.id }, this.awardCall, this);
  }
  awardCall({ award, awardRecord }: Replies[33596]): void {
    MaterilDataManager.add(award, USEIngotMsg.FAVORABILITY_ADD);
    if (awardRecord) this.getMsgCall({ awardRecord });
    Message.send(MsgCMD.FAVORABILITY_RECAWARD);
  }

  // ---- red dots

  awardRedAll(hero: HeroInfo): boolean {
    const level = this.levelOf(hero);
    return (
      level > 1 && getHeroAwards(hero.heroId).some((row) => row.likeLevel <= level && !this.isReceiveAward(row.id))
    );
  }
  zengSongRed(hero: HeroInfo): boolean {
    return Table.getAll('likeGiftConfig').some((gift) => givableCount(hero, gift) > 0);
  }
  getRedByHero(hero: HeroInfo): boolean {
    return this.zengSongRed(hero) || this.awardRedAll(hero);
  }
  favorabilityAllRed(): boolean {
    const heroes = getInstance('HeroService').getOffered();
    return (
      isPlaceOpen('affinity') && heroes.some((hero) => this.getRedByHero(hero) && levelsOf(hero.heroId).length > 0)
    );
  }
  /** Makes the red dots redraw. */
  addFavAwardRed(): void {
    Message.send(MsgCMD.FAVORABILITY_RED);
  }
}
register('FavorabilityService', FavorabilityService);
