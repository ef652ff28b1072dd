import { MsgCMD } from '../../core/events.ts';
import { Message } from '../../core/Message.ts';
import { isGiven, ParseData1 } from '../../core/parse.ts';
import { getInstance, register } from '../../core/registry.ts';
import { SocketControl } from '../../core/SocketControl.ts';
import { TimeUtil } from '../../core/TimeUtil.ts';
import { HeroBigAction } from '../../core/tableFixes.ts';
import { timer } from '../../engine/timer.ts';
import type { Replies } from '../../schema/types.ts';
import { LoadingUi } from '../../ui/LoadingUi.ts';
import { Sound } from '../../ui/Sound.ts';
import { refreshGuide } from '../../ui/tools/guide.ts';
import { itemType } from '../bag/items/itemType.ts';
import { PropParsingTools } from '../bag/items/PropParsingTools.ts';
import { TaskDataMsg } from '../common/conditions.ts';
import { HeroConfig, type SkinRow } from './HeroConfig.ts';
import { HeroInfo } from './HeroInfo.ts';
import { getIsSatr, getStarNum, heroMaxStar, UNIVERSAL_SHARD } from './limits.ts';
import { getLeftAttLab, getRightAttLab } from './power/attributeColumns.ts';
import { getTalentTip } from './record/talentTips.ts';
import { hasAnyRedDot } from './redDots.ts';
import { handleUpCostShow } from './service/costSlots.ts';
import { HeroRebirth } from './service/HeroRebirth.ts';
import { addTalentData, getMaxPower, getTipsSkillData } from './service/tipData.ts';

/** The number that names the heroes in `initPower`. */
const HEROES = 1;
/** The server is asked to compute the heroes' power every so many seconds, but never twice within `LEAST_GAP` ms. */
const REPORT_EVERY = 600;
const LEAST_GAP = 9 * 60 * 1000;
const RAISED_PORTRAIT = -80;
/** The hero whom a new player recruits first. His skeleton is loaded early, because the guide shows him soon. */
const FIRST_RECRUIT = `${HeroBigAction}hero202`;

/**
 * The player's heroes, in layers: `HeroRoster` answers questions about them, `HeroGrowth` and `HeroRebirth` send the
 * requests, and this last one takes the pushes.
 */
export class HeroService extends HeroRebirth {
  readonly SEVERSIDERUSHPOWER = 30123;
  readonly heroMaxStar = heroMaxStar;
  readonly getIsSatr = getIsSatr;
  readonly getStarNum = getStarNum;
  readonly getHeroMaxLv = HeroConfig.getHeroMaxLv;
  readonly getMaxSatrConfig = HeroConfig.getTopStarRow;
  readonly getMaxPower = getMaxPower;
  readonly getTipsSkillData = getTipsSkillData;
  readonly addTalentData = addTalentData;
  readonly getTalentTip = getTalentTip;
  readonly getLeftAttLab = getLeftAttLab;
  readonly getRightAttLab = getRightAttLab;
  readonly handleUpCostShow = handleUpCostShow;

  /** The heroes of the login have come. */
  heroIsAddOver = false;
  /** When the server may next be asked, by the page's clock: the game's jumps when the server first tells its time. */
  nextSyncTime = timer.now + LEAST_GAP;

  constructor() {
    super();
    TimeUtil.addTimer(this, REPORT_EVERY);
  }

  getMsgCall({ hero }: Replies[1000258]): void {
    this.heroInfo = hero.map((it) => new HeroInfo(it));
    this.heroIsAddOver = true;
    getInstance('HeroSkinService').takeOffEnded();
    // The main line-up may have come before the heroes.
    const { battleBack } = getInstance('HeroDmblService');
    if (battleBack) this.setHeroPosition(battleBack);
    getInstance('PowerUtil').initPower(HEROES);
    this.announceRoster();
    refreshGuide();
    LoadingUi.showLoading([`${FIRST_RECRUIT}.sk`, `${FIRST_RECRUIT}.png`], undefined, undefined, false);
  }

  addGeneralInfo({ hero: added, isCompound }: Replies[1100138]): void {
    if (!added.length) return;
    for (const data of added) {
      if (this.getHeroDataById1(data.heroId)) continue;
      const hero = new HeroInfo(data);
      this.heroInfo.push(hero);
      hero.refreshPower();
      if (!isCompound) {
        getInstance('HeroGainOneService').setHeroNum(hero.getQuality());
        getInstance('HeroGainTwoService').setHeroNum(hero.getQuality());
      }
      getInstance('AtlasService').newHeroAdd(hero.heroId);
    }
    getInstance('TaskDataManger').isSucceed(TaskDataMsg.HERO_LV, 1);
    Message.send(MsgCMD.HERO_GETMSG_SUCCESS);
  }

  setRanks({ heroRank: ranks }: Replies[1000315]): void {
    for (const hero of this.heroInfo) hero.heroRank = ranks.find((it) => it.heroId === hero.heroId)?.heroRank ?? 0;
    Message.send(MsgCMD.HERO_RANKS);
  }

  /** For screens that list heroes: `HERO_GETMSG_SUCCESS` follows once there is a list. */
  getHeroMsg(): void {
    if (!this.heroIsAddOver) return;
    this.initHeroPower();
    Message.send(MsgCMD.HERO_GETMSG_SUCCESS);
  }

  upDate(): void {
    if (timer.now <= this.nextSyncTime) return;
    this.nextSyncTime = timer.now + LEAST_GAP;
    SocketControl.send(this.SEVERSIDERUSHPOWER);
  }

  getRedPoint(): boolean {
    if (this.someDeployed(hasAnyRedDot)) return true;
    return this.someDeployed(() => true) && getInstance('PublicGame2Fun').supportRedPoint();
  }

  /** A skin's time is over. */
  heroSkinExceed({ id, heroId }: SkinRow): void {
    const hero = this.getHeroDataById1(heroId);
    if (hero?.skinId === id) hero.setSkinId(0);
  }

  /** How many stars a hero shows at his highest star level. */
  getHeroMaxSatr(heroId: number): number {
    return getStarNum(HeroConfig.getTopStarRow(heroId)?.starLv ?? 0);
  }
  /** How far down a hero's portrait is drawn. */
  getDeviation(heroId: number): number {
    const raised = ParseData1(getInstance('GameConfigControl').getVal('hero_image_skewing'));
    return raised.includes(heroId) ? RAISED_PORTRAIT : 0;
  }
  /** The universal shard. */
  getUnPropTools(): PropParsingTools {
    return new PropParsingTools(`${UNIVERSAL_SHARD}:${itemType.prop}:1`);
  }

  /** Plays the voice of a hero, or of the skin that he wears. Returns its name, or "" when there is none. */
  playHeroVoice(voice: string, skin: SkinRow | null, done: () => void): string {
    const name = skin ? skin.skinSound : voice;
    if (!isGiven(name)) return '';
    Sound.playHeroVoice(name, 1, done);
    return name;
  }
}
register('HeroService', HeroService);
