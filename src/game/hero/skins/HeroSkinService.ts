import { MsgCMD } from '../../../core/events.ts';
import { Freshness } from '../../../core/Freshness.ts';
import { Message } from '../../../core/Message.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { alltime_day1 } from '../../../core/timeFormats.ts';
import type { Replies, Requests } from '../../../schema/types.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { canPay, checkCost } from '../../common/cost.ts';
import type { SkinRow } from '../HeroConfig.ts';
import type { HeroSkinUi } from './HeroSkinUi.ts';
import { totalsOf } from './skinTexts.ts';

/** A look that a hero can have; his own has no row. */
export interface SkinEntry {
  heroId: number;
  skinId: number;
  config: SkinRow | null;
}

interface Opening {
  /** From the codex: the skins of its hero, to look at and to activate, but not to wear. */
  isAtlas: boolean;
  /** Selected at first, in place of the one that he wears. */
  firstShowSkin?: number;
}

const SKIN_FEATURE = 50;
const OWN_LOOK = 0;

const skinsOf = (heroId: number): readonly SkinRow[] => Table.findArrByObj('heroSkinConfig', { heroId });
const isAffordable = ({ cost }: SkinRow): boolean => canPay(cost.split('#')[0]);

/** The skins that the player has activated, for good or for a time, and which of them his heroes wear. */
export class HeroSkinService extends BaseControl<HeroSkinUi> {
  readonly OPEN_HERO_SKIN = 30115;
  readonly DRESS_HERO_SKIN = 30116;

  readonly #state = playerData(() => ({
    active: new Set<number>(),
    /** When skins end, on the server's clock. */
    ends: new Map<number, number>(),
    isAtlas: false,
    firstShowSkin: 0,
    /** Selected on the screen. */
    skinId: OWN_LOOK,
  }));

  readonly #told = new Freshness();

  constructor() {
    super('HeroSkinUi', SKIN_FEATURE);
  }

  /** Skins that ended while the player was away may still be listed. */
  getMsgCall({ heroSkinMessage }: Replies[1000275]): void {
    const skins = heroSkinMessage.filter(({ num }) => !num || num > TimeUtil.now());
    this.#state.active = new Set(skins.map(({ id }) => id));
    this.#state.ends = new Map(skins.filter(({ num }) => num).map(({ id, num }) => [id, num]));
    this.#told.renew();
    this.takeOffEnded();
    TimeUtil.removeTimer(this);
    if (this.#state.ends.size) TimeUtil.addTimer(this);
    Message.send(MsgCMD.LIMIT_SALE_GETMSG);
    getInstance('PanelControl').refreshRed();
  }

  /** Heroes still come in skins that ended while the player was away. Either list can come first. */
  takeOffEnded(): void {
    if (!this.#told.isKnown) return;
    for (const hero of getInstance('HeroService').heroInfo) if (!this.getIsActiv(hero.skinId)) hero.setSkinId(OWN_LOOK);
  }

  upDate(now: number): void {
    const { active, ends } = this.#state;
    const ended = [...ends].filter(([, end]) => end <= now);
    for (const [id] of ended) {
      active.delete(id);
      ends.delete(id);
      const skin = Table.get('heroSkinConfig', id);
      if (skin) getInstance('HeroService').heroSkinExceed(skin);
    }
    if (!ends.size) TimeUtil.removeTimer(this);
    if (ended.length) this.#activeChanged();
  }
  /** Computes the power of all heroes, because those who aren't deployed have skins too. */
  #activeChanged(): void {
    getInstance('HeroService').initHeroPower();
    getInstance('PowerUtil').refreshPower();
    Message.send(MsgCMD.HERO_SKIN_ACTORWEAR);
    Message.send(MsgCMD.RUSH_HERO_RED);
  }

  // ---- questions

  getIsActiv(skinId: number): boolean {
    return this.#state.active.has(skinId);
  }
  /** What is left of a skin's time; "0" when it has no end. */
  getTime(skinId: number): string {
    const end = this.#state.ends.get(skinId);
    return end === undefined ? '0' : alltime_day1(Math.max(end - TimeUtil.now(), 0));
  }
  isShow(heroId: number): boolean {
    return skinsOf(heroId).length > 0;
  }
  getRedPoint(heroId: number): boolean {
    return this.isCanOpen() && skinsOf(heroId).some((skin) => this.#canActivate(skin));
  }
  getOneRed(skin: SkinRow): boolean {
    return !this.isAtlas && this.#canActivate(skin);
  }
  #canActivate(skin: SkinRow): boolean {
    return !this.getIsActiv(skin.id) && isAffordable(skin);
  }
  /** "owned/all"; outside the codex his own look counts too. */
  getSkinNum(heroId: number): string {
    const skins = skinsOf(heroId);
    const own = this.isAtlas ? 0 : 1;
    return `${own + skins.filter(({ id }) => this.getIsActiv(id)).length}/${own + skins.length}`;
  }
  /** What the activated skins of the hero on the screen add. */
  getAddAtt(): { attNum1: string; attNum2: string } {
    return totalsOf(skinsOf(this.shownHeroId).filter(({ id }) => this.getIsActiv(id)));
  }

  // ---- the screen

  /** Opens the screen for the hero of the codex, for that of a skin, also if the player lacks him, or for the selected. */
  openFor({ isAtlas, firstShowSkin = 0 }: Opening): void {
    Object.assign(this.#state, { isAtlas, firstShowSkin });
    getInstance('ViewControl').addPanel(this, Table.get('heroSkinConfig', firstShowSkin)?.heroId);
  }
  get isAtlas(): boolean {
    return this.#state.isAtlas;
  }
  get shownHeroId(): number {
    if (this.isAtlas) return getInstance('AtlasService').heroId;
    return this.view?.data ?? getInstance('HeroService').getHeroDataById()?.heroId ?? 0;
  }
  getSkinId(): number {
    return this.#state.skinId;
  }
  getSkinConfig(): SkinRow | null {
    return Table.get('heroSkinConfig', this.#state.skinId);
  }
  selectSkin(skinId: number): void {
    this.#state.skinId = skinId;
    Message.send(MsgCMD.HERO_SKIN_SELECT);
  }

  /**
   * His own look, then the skins that can be activated, the activated and the locked ones. Selects one of them: the
   * skin for which the screen was opened, else the `chosen` one, else the worn one.
   */
  getDataArr(heroId: number, chosen?: number): SkinEntry[] {
    const skins = skinsOf(heroId);
    const entryOf = (config: SkinRow): SkinEntry => ({ heroId, skinId: config.id, config });
    const worn = this.isAtlas ? skins[0]?.id : getInstance('HeroService').getHeroDataById1(heroId)?.getSkinId();
    Object.assign(this.#state, { skinId: this.#state.firstShowSkin || (chosen ?? worn ?? OWN_LOOK), firstShowSkin: 0 });
    if (this.isAtlas) return skins.map(entryOf);
    const groupOf = (skin: SkinRow) => (this.getIsActiv(skin.id) ? 1 : isAffordable(skin) ? 0 : 2);
    const sorted = skins.toSorted((one, other) => groupOf(one) - groupOf(other) || one.sequence - other.sequence);
    return [{ heroId, skinId: OWN_LOOK, config: null }, ...sorted.map(entryOf)];
  }

  // ---- requests

  openSkin(skinId: number): void {
    const skin = Table.get('heroSkinConfig', skinId);
    if (!skinId || this.getIsActiv(skinId)) TipsControl.show(T.YIJIHUO);
    else if (!skin || !checkCost(skin.cost)) return;
    else if (!getInstance('HeroService').getHaveHeroById(skin.heroId)) TipsControl.show(T.YINGXIONGWEIYONGYOU);
    else SocketControl.send(this.OPEN_HERO_SKIN, { heroSkinId: skinId, isDress: 1 }, this.openSkinCall, this);
  }
  /** The reply's award names the skin, and is not granted. */
  openSkinCall({ cost, heroId }: Replies[30115], { heroSkinId }: Requests[30115]): void {
    if (heroId) this.#state.active.add(heroSkinId);
    MaterilDataManager.sub(cost, USEIngotMsg.HERO_SKIN_SUB);
    this.#activeChanged();
  }

  /** Puts a skin on the hero on the screen, or his own look. One that isn't active yet is activated instead. */
  dressSkin(heroSkinId: number): void {
    const heroId = this.shownHeroId;
    if (heroSkinId && !this.getIsActiv(heroSkinId)) this.openSkin(heroSkinId);
    else SocketControl.send(this.DRESS_HERO_SKIN, { heroSkinId, heroId }, this.dressSkinCall, this);
  }
  dressSkinCall(_reply: unknown, { heroSkinId, heroId }: Requests[30116]): void {
    getInstance('HeroService').getHeroDataById1(heroId)?.setSkinId(heroSkinId);
    Message.send(MsgCMD.HERO_SKIN_ACTORWEAR);
  }
}
register('HeroSkinService', HeroSkinService);
