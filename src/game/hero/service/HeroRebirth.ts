import { MsgCMD } from '../../../core/events.ts';
import { Freshness } from '../../../core/Freshness.ts';
import { Message } from '../../../core/Message.ts';
import { isGiven, ParseData } from '../../../core/parse.ts';
import { getInstance, makeView } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Replies } from '../../../schema/types.ts';
import { fillIn, TipsControl } from '../../../ui/TipsControl.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { itemType } from '../../bag/items/itemType.ts';
import { checkCost, costWords } from '../../common/cost.ts';
import { EarlyTap } from '../../common/EarlyTap.ts';
import { HeroDmblCMD } from '../../common/HeroDmblCMD.ts';
import { HeroConfig } from '../HeroConfig.ts';
import type { HeroInfo } from '../HeroInfo.ts';
import { withCommonShares } from '../power/shares.ts';
import { HeroGrowth } from './HeroGrowth.ts';
import { TIP } from './tips.ts';

/** Like "0", this in a `recover` column means that nothing is returned. */
const NOTHING_BACK = '0:10000';

const heroPowerSort = (one: HeroInfo, other: HeroInfo): number => other.power - one.power || one.heroId - other.heroId;

/** Most saved line-ups are position:heroId pairs or one lent hero's id; the dungeon's team is ids joined by ":". */
function heroesIn(key: number, value: string): number[] {
  const elements = ParseData(value);
  return key === HeroDmblCMD.HEROFJXGDB ? elements.flat() : elements.flatMap((element) => element.at(-1) ?? []);
}

const resetPrice = (): string => getInstance('GameConfigControl').getVal('hero_reset_cost');

/** The layer of `HeroService` that takes heroes back: by rebirth, or by turning them into shards. */
export class HeroRebirth extends HeroGrowth {
  readonly HERO_REBORN = 30108;
  readonly HERO_TRANSFORM = 30121;
  readonly HERO_GETDEFEND = 30122;
  readonly HERO_RENORNXIAN = 33644;

  /** The saved line-ups of all modes, by their keys. Nobody in them may be converted. */
  readonly defendDmbl = new Map<number, string>();
  /** Whether the server has told the saved line-ups. */
  readonly #defendTold = new Freshness();

  /** Refreshes every screen that lists heroes. */
  protected announceRoster(): void {
    Message.send(MsgCMD.HERO_GETMSG_SUCCESS);
    Message.send(MsgCMD.RUSH_HERO_RED);
    Message.send(MsgCMD.PACK_UPDATA);
  }
  /** Computes the power of every hero, also of those who aren't deployed. */
  initHeroPower(heroes: readonly HeroInfo[] = this.heroInfo): void {
    const lineUp = this.getLineUp();
    withCommonShares(() => {
      for (const hero of heroes) hero.refreshPower(lineUp);
    });
  }
  #byPower(test: (hero: HeroInfo) => boolean): HeroInfo[] {
    const heroes = this.heroInfo.filter(test);
    this.initHeroPower(heroes);
    return heroes.sort(heroPowerSort);
  }

  // ---- rebirth

  /** A tap waits until the server has told how many free rebirths are left, because the question names them. */
  readonly #rebirth = new EarlyTap(this, () => getInstance('ShrineService').told);

  getCanBeRebornArr(): HeroInfo[] {
    return this.#byPower((hero) => hero.getIsRemove());
  }

  /** Asks for the rebirth of a hero, or first for what has to be undone before it. */
  beReborn(heroId: number): void {
    if (!heroId) TipsControl.showById(TIP.noHeroChosen);
    const hero = this.getHeroDataById1(heroId);
    if (!hero) return;
    const views = getInstance('ViewControl');
    if (hero.getWorldLv() > 0) views.addSmallPanel(makeView('DXWorldResView', hero));
    else if (hero.getRebornXian()) this.heroRebornXian(hero);
    else if (hero.getBelongEquipLv() >= 0) views.addSmallPanel(makeView('ExclusiveArtifactRecover', hero));
    else if (hero.isInHall) this.#ask(T.HEROBEBORN4);
    else this.#rebirth.take(() => this.#confirmRebirth(hero));
  }
  #confirmRebirth(hero: HeroInfo): void {
    const { rebirthLv, rebirthNum } = getInstance('ShrineService');
    const isFree = hero.getLv() <= rebirthLv && rebirthNum > 0;
    const warning = hero.getIsBattle() ? `${T.HEROBEBORN1}，` : '';
    const question = isFree
      ? `${T.HEROBEBORN2}？\n${T.HEROBEBORN3}：${rebirthNum}${T.CI}`
      : fillIn(T.HEROBEBORN5, [costWords(resetPrice())]);
    this.#ask(warning + question, () => this.beRebornTipCall(hero.heroId, isFree));
  }
  #ask(text: string, onYes?: () => void): void {
    getInstance('ViewControl').addSmallPanel(makeView('BountyTipUI', onYes, this, text));
  }
  beRebornTipCall(heroId: number, isFree: boolean): void {
    if (!isFree && !checkCost(resetPrice(), { sources: false })) return;
    SocketControl.send(this.HERO_REBORN, { heroId }, this.beRebornCall, this);
  }
  beRebornCall({ award, cost, userHero }: Replies[30108], { heroId }: { heroId: number }): void {
    MaterilDataManager.add(award, USEIngotMsg.HERO_BEREBORN_ADD);
    MaterilDataManager.sub(cost, USEIngotMsg.HERO_BEREBORN_SUB);
    const [shrine, hall] = [getInstance('ShrineService'), getInstance('GodOfWarService')];
    shrine.setBeRebornId(0);
    const hero = userHero && this.getHeroDataById1(userHero.heroId);
    if (hero) {
      hero.rebornData(userHero);
      this.refreshPower(hero);
      this.announceRoster();
    }
    if (hall.getIsHeroMsg(heroId)) hall.getMsg();
    shrine.rebirthNumMsg();
  }

  /** Asks whether his ascension is to be undone. */
  heroRebornXian({ heroId }: HeroInfo): void {
    this.#ask(T.HERO_REBORN_ASCENDED, () => {
      SocketControl.send(this.HERO_RENORNXIAN, { heroId }, this.rebornXianCall, this);
    });
  }
  rebornXianCall({ award, cost }: Replies[33644], { heroId }: { heroId: number }): void {
    MaterilDataManager.add(award, USEIngotMsg.HERO_BEREBORN_ADD, 1, false, false, heroId);
    MaterilDataManager.sub(cost, USEIngotMsg.HERO_BEREBORN_SUB);
    const hero = this.getHeroDataById1(heroId);
    if (!hero) return;
    hero.rebornBanXian();
    this.refreshPower(hero);
    this.announceRoster();
  }

  /** What the next step of a hero's rebirth returns. */
  beRebornAward(heroId: number): string {
    const hero = this.getHeroDataById1(heroId);
    if (!hero) return '';
    if (hero.getRebornXian()) return this.getXianRecover(hero);
    const rows = [HeroConfig.getLvCost(hero.getQuality(), hero.heroLv), hero.breakConfig, hero.getStarDataByStarLv()];
    return rows
      .map((row) => row?.recover)
      .filter((award) => isGiven(award) && award !== NOTHING_BACK)
      .join('#');
  }
  /** The hero himself, with the level that he keeps, and what his soar levels took. */
  getXianRecover(hero: HeroInfo): string {
    if (!hero.getRebornXian()) return '';
    return [`${hero.heroId}:${itemType.hero}:1:0:0:-1`, hero.getSoarRecover()].filter(isGiven).join('#');
  }

  // ---- conversion into shards

  getTransformArr(): HeroInfo[] {
    return this.#byPower((hero) => hero.getIsTransform());
  }
  getTransformAward(heroIds: readonly number[]): string {
    return this.#among(heroIds)
      .map((hero) => hero.heroConfig?.fragment)
      .filter(isGiven)
      .join('#');
  }
  #among(heroIds: readonly number[]): HeroInfo[] {
    return this.heroInfo.filter(({ heroId }) => heroIds.includes(heroId));
  }

  setDefendDmbl(key: number, value: string): void {
    this.defendDmbl.set(key, value);
  }
  /** Fetches the saved line-ups unless they are known. */
  getDefendMsg(): void {
    const attacks = getInstance('FightDmblService');
    if (!attacks.told.isKnown) attacks.getMsg();
    if (!this.#defendTold.isFresh) SocketControl.send(this.HERO_GETDEFEND, {}, this.#takeDefences, this);
  }
  #takeDefences({ deployMap }: Replies[30122]): void {
    for (const { key, value } of deployMap) this.setDefendDmbl(Number(key), value);
    this.#defendTold.renew();
  }
  readonly #conversion = new EarlyTap(this, () => ({
    isKnown: getInstance('FightDmblService').told.isKnown && this.#defendTold.isKnown,
    ask: () => this.getDefendMsg(),
  }));
  /** False for a hero who is trained, guards a machine or stands in a saved line-up; `isTip` tells the player which. */
  getHeroTransform(hero: HeroInfo, isTip = false): boolean {
    const refusal = this.#whatHolds(hero);
    if (refusal && isTip) TipsControl.show(refusal);
    return !refusal;
  }
  #whatHolds(hero: HeroInfo): string {
    const isSaved = [...this.defendDmbl].some(([key, value]) => heroesIn(key, value).includes(hero.heroId));
    if (isSaved) return T.HERO_IN_DEFENCE;
    if (getInstance('PublicGame2Fun').getHeroApplId(hero.heroId).length) return T.HERO_IN_GARRISON;
    return hero.getIsTransform() ? '' : T.HERO_NOT_UNTRAINED;
  }

  heroTransform(heroIds: readonly number[]): void {
    this.#defendTold.forgetDoubtful();
    if (heroIds.length) this.#conversion.take(() => this.#convert(heroIds));
    else TipsControl.showById(TIP.noHeroChosen);
  }
  #convert(heroIds: readonly number[]): void {
    const conversionParam = this.#among(heroIds)
      .filter((hero) => this.getHeroTransform(hero) && getInstance('FightDmblService').getHeroTransform(hero))
      .map(({ heroId }) => heroId)
      .join(':');
    if (conversionParam) SocketControl.send(this.HERO_TRANSFORM, { conversionParam }, this.heroTransformCall, this);
    else TipsControl.show(T.HERO_NONE_CONVERTIBLE);
  }
  heroTransformCall({ award, conversion }: Replies[30121]): void {
    MaterilDataManager.add(award, USEIngotMsg.HERO_TRANSFORM_ADD);
    this.heroInfo = this.heroInfo.filter(({ heroId }) => !conversion.includes(heroId));
    if (conversion.includes(this.selectId)) this.selectId = 0;
    this.announceRoster();
    getInstance('GodOfWarService').getMsg();
  }
}
