/*
 * Lets the player choose heroes for one mission and send them. The choice is kept in the
 * `staffing` of `BountyService`, not in the window: taps on heroes and places go there, and the
 * places and the marks in the list are redrawn on `BOUNTY_SET_SELECT_HERO`. The second button
 * calls `start`, which either sends the request or answers with `BOUNTY_TIP` and the words for
 * what is missing. The window closes on `BOUNTY_START`, which comes after the server's reply.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { alltime1 } from '../../../core/timeFormats.ts';
import { family } from '../../../engine/family.ts';
import type { Touch } from '../../../engine/Node.ts';
import { Contents } from '../../../ui/Contents.ts';
import { BountyHeroBaseItem } from '../../../ui/cells.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { refreshGuide } from '../../../ui/tools/guide.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../../ui/views/scenes.ts';
import { FntCMD } from '../../../ui/widgets/FntCMD.ts';
import { SignFilter } from '../../common/choice.ts';
import { showCost } from '../../common/cost.ts';
import { followHoldings } from '../../common/followHoldings.ts';
import type { HeroInfo } from '../../hero/HeroInfo.ts';
import { BountyTipsView } from './BountyTipsView.ts';
import { type BountyInfo, needsOf } from './missions.ts';
import type { HeroPlace } from './Staffing.ts';

/** The guide's name for the button that fills all places. The button has it only until they are filled. */
const TO_STAFF = 'guide061';

const bounty = () => getInstance('BountyService');
const staffing = () => bounty().staffing;

/** A place in the mission. A tap on the hero in it takes him out. */
class BountyIcon extends sceneItem('Bounty/BountyIcon')<HeroPlace> {
  /**
   * A filled place shows the hero's icon without race or words. An empty one shows what it asks
   * for: the background of its quality, the race, and the lowest quality that will do.
   */
  override dataChange({ hero, quality, race }: HeroPlace): void {
    this.x_heroIcon.skin = hero?.getIcon(false) ?? Contents.getQualityBg(quality);
    this.x_race.skin = Contents.getHeroRace(race);
    this.x_race.visible = this.x_need.visible = !hero;
    this.x_need.text = fillIn(T.BOUNTY_OR_BETTER, [T.PINZHISHUOMING[quality]]);
    this.x_need.color = Contents.nameColour(quality);
  }
  override touchTapHandler(): void {
    if (this.data.hero) staffing().setSelectHero(this.data.hero);
  }
}

/** A hero who suits the mission. */
class BountyHero extends BountyHeroBaseItem<HeroInfo> {
  override dataChange(hero: HeroInfo): void {
    this.x_icon.skin = hero.getIcon(false);
    this.x_fntRunTime.rushFntHBox(this.x_fntBox, hero.getLv(), FntCMD.PROP_WHITE, 'top', 'right');
    // The mark has to be right before any message comes, and also when the row is given another
    // hero.
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.BOUNTY_SET_SELECT_HERO);
  }
  override recvMsg(): void {
    // Compares the objects themselves, so a copy of a hero would not count as chosen.
    const isChosen = staffing().selectHero.some(({ hero }) => hero === this.data);
    this.x_cover.visible = this.x_select.visible = isChosen;
  }
  override touchHandler({ target }: Touch): void {
    if (target === this.x_icon && this.data) staffing().setSelectHero(this.data);
  }
}

/** Chooses the heroes for a mission and sends them. */
export class BountyDetailsUI extends smallPanel('Bounty/BountyDetails')<BountyInfo> {
  readonly #races = new SignFilter(family(this, 'x_class'), () => this.#listHeroes());
  #tip: BountyTipsView | undefined;

  override initData(): void {
    const { name, time } = this.data;
    this.x_title.text = name;
    // `time` is in seconds and the format takes ms: 3600 becomes 3,600,000.
    this.x_timeLab1.text = alltime1(time * 1000);
    followHoldings(this, () => this.#showPrice());
    // One `staffing` serves all missions, so it has to be set to this one before the list and the
    // places read from it.
    staffing().selectHeroInit(this.data);
    this.#listHeroes();
    this.#showPlaces();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.BOUNTY_SET_SELECT_HERO, MsgCMD.BOUNTY_TIP, MsgCMD.BOUNTY_START, MsgCMD.BOUNTY_MSG);
  }
  /**
   * `missing` is used with `BOUNTY_TIP` only. `BOUNTY_MSG` may mean that an event has begun or
   * ended, which changes the price. What remains is a change of the chosen heroes.
   */
  override recvMsg(...[event, missing]: Received): void {
    if (event === MsgCMD.BOUNTY_START) this.cost();
    else if (event === MsgCMD.BOUNTY_TIP) this.#showMissing(missing);
    else if (event === MsgCMD.BOUNTY_MSG) this.#showPrice();
    else this.#showPlaces();
  }
  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_btn1) this.#fillPlaces();
    else if (target === this.x_btn2) bounty().start(this.data);
  }

  /** Fills the places. If one stays empty, the player reads which hero it needs. */
  #fillPlaces(): void {
    staffing().onceShangZhen();
    // Read only after the filling, which changes it.
    const { missing } = staffing();
    if (missing) this.#showMissing(missing);
  }
  /**
   * Runs at the start and for another choice of race. When a hero is chosen the list stays as it
   * is, because its rows update their own marks.
   */
  #listHeroes(): void {
    this.x_heroList.setData(staffing().getHeroArr(this.#races.chosen, needsOf(this.data)), BountyHero);
  }
  #showPrice(): void {
    showCost(this.price, bounty().costOf(this.data));
  }
  #showPlaces(): void {
    EuiUtil.setListData(this.x_list, BountyIcon, staffing().selectHero);
    const isStaffed = !staffing().missing;
    this.x_tipLab.text = isStaffed ? T.BOUNTY_ALL_CHOSEN : T.BOUNTY_CHOOSE;
    // Set before `refreshGuide`, so that the guide finds the button under its present name.
    this.x_btn1.name = isStaffed ? '' : TO_STAFF;
    refreshGuide();
  }
  /** Shows the words, unless some are still there. */
  #showMissing(text: string): void {
    // The field still holds a tip that is gone, so `destroyed` has to be checked too. While a tip
    // is there, new words are dropped, even if they differ.
    if (this.#tip && !this.#tip.destroyed) return;
    // The middle of the image's upper edge in global coordinates: at a width of 80, that is the
    // point 40, 0 within the image.
    const { x, y } = this.x_tipImg.localToGlobal({ x: this.x_tipImg.width / 2, y: 0 });
    this.#tip = new BountyTipsView(text, x, y);
  }
}
registerView('BountyDetailsUI', BountyDetailsUI);
