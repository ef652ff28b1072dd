/*
 * Shows one hero with the gifts that the player can give, the level of affection and a line that
 * the hero speaks. The hero, the chosen gift and the switch for giving in one go are kept in the
 * FavorabilityService, so they outlast the window. Taps change that state or ask the service to
 * give, and messages from the service lead back to a redraw of the whole list. The spoken line
 * runs apart from this, on a timer of its own.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { getInstance, getInstance2, makeView, register, registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import { costItems } from '../../../game/common/cost.ts';
import type { HeroInfo } from '../../../game/hero/HeroInfo.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { Tools } from '../../../ui/Tools.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, sceneView } from '../../../ui/views/scenes.ts';
import { DBCMD, DBManager } from '../../../ui/widgets/DB.ts';
import { FntCMD } from '../../../ui/widgets/FntCMD.ts';
import { type Gift, getGiftStr, getZengSongNum, givableCount, heldOf, likes } from './gifts.ts';
import { AFFINITY_FEATURE, heroProgress, heroShare } from './levels.ts';

const FULL_BAR = 400;
const DIALOGUE_MS = 5000;

const affinity = () => getInstance2('FavorabilityService');

interface Offer {
  hero: HeroInfo;
  gift: Gift;
  select(): void;
}

class FavorabilityGivePropItem extends sceneItem('Game2/Favorability/FavorabilityGivePropItem')<Offer> {
  override dataChange({ hero, gift, select }: Offer): void {
    // Only the first item of the gift's string is shown; if there is none, icon and name stay
    // empty.
    const [item] = costItems(getGiftStr(gift));
    this.x_icon.skin = item?.icon ?? '';
    this.x_name.text = item?.name ?? '';
    this.x_icon.gray = givableCount(hero, gift) <= 0;
    this.x_num.text = Tools.digitalConversion(heldOf(gift));
    // A max above 0 is a limit, shown with the number already given; otherwise the text has no
    // count.
    this.x_given.text =
      gift.max > 0 ? fillIn(T.FAVOR_GIFT_COUNT, [getZengSongNum(hero, gift), gift.max]) : T.FAVOR_GIFT_ANY;
    this.x_like.visible = likes(hero, gift);
    this.x_select.visible = gift.id === affinity().currGiftId;
    onTap(this.x_ground, select);
  }
}

/** The player picks gifts for one hero. */
export class FavorabilityGive extends sceneView('Game2/Favorability/FavorabilityGive')<HeroInfo> {
  #spokenAt = 0;

  override init(hero: HeroInfo): void {
    this.x_name.text = hero.getName();
    this.x_heroBox.addChild(DBManager.createDragonByName(hero.getImageAction())).play(DBCMD.STAND);
    this.#say('');
    // When the player returns from another window, the gift that he has chosen is still selected, unless none is left.
    const chosen = Table.get('likeGiftConfig', affinity().currGiftId);
    // The selection is kept only if all of this holds: the window comes back, it is for the same
    // hero, the gift exists, and one can still be given. It has to be worked out before #refresh,
    // which overwrites currHeroId.
    const isKept = this.comesBack && hero.heroId === affinity().currHeroId && chosen && givableCount(hero, chosen) > 0;
    this.#refresh(!isKept);
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.FAVORABILITY_ZENGSONG);
    this.addMessage(MsgCMD.FAVORABILITY_DUIHUA);
    this.addMessage(MsgCMD.FAVORABILITY_RECAWARD);
    this.addMessage(MsgCMD.GOOD_NUM_REFRESH);
  }
  override recvMsg(...[cmd, data]: Received): void {
    // The dialogue message carries the line to speak; the others cause a redraw. The first gift is
    // selected anew only after giving with the one-click switch on.
    if (cmd === MsgCMD.FAVORABILITY_DUIHUA) this.#say(data);
    else this.#refresh(cmd === MsgCMD.FAVORABILITY_ZENGSONG && affinity().oneClickGift);
  }
  override touchTapHandler({ target }: Touch): void {
    // Takes no arguments: hero and gift have been left in the service by #refresh and #select.
    if (target === this.x_btn) affinity().zengSong();
    else if (target === this.x_details)
      getInstance('ViewControl').addSmallPanel(makeView('FavorabilityDetails', this.data));
    else if (target === this.x_check1) {
      affinity().oneClickGift = !affinity().oneClickGift;
      this.#refresh(false);
    }
  }

  /**
   * With selectsFirst the service is asked to choose a gift while it sorts them. The hero is
   * stored before that, and the cells are filled afterwards, because they compare their gift with
   * currGiftId.
   */
  #refresh(selectsFirst: boolean): void {
    const hero = this.data;
    affinity().currHeroId = hero.heroId;
    const offers = affinity()
      .getGiftsSortHero(hero, selectsFirst)
      .map((gift) => ({ hero, gift, select: () => this.#select(gift) }));
    EuiUtil.setListData(this.x_list, FavorabilityGivePropItem, offers);
    this.x_check1_1.visible = affinity().oneClickGift;
    this.x_red.visible = affinity().zengSongRed(hero);
    this.x_awardRed.visible = affinity().awardRedAll(hero);
    this.#showLevel(hero);
  }
  #select({ id }: Gift): void {
    affinity().currGiftId = id;
    this.#refresh(false);
  }
  #showLevel(hero: HeroInfo): void {
    const { have, need } = heroProgress(hero.intimacyExp, hero.heroId);
    this.x_fntRunTime.rushFntHBox(this.x_fnt, String(affinity().levelOf(hero)), FntCMD.DISCOUNT);
    this.x_exp.text = [have, need].map((it) => Tools.digitalConversion(it)).join('/');
    // A share of 0.25 gives a width of 100. At 0 the bar is hidden altogether.
    this.x_countProgressT.width = FULL_BAR * heroShare(hero.intimacyExp, hero.heroId);
    this.x_countProgressT.visible = this.x_countProgressT.width > 0;
  }

  /**
   * An empty line hides the bubble and stops the timer. Any other line scrolls back to the top and
   * starts the time afresh, so a second line gets its full five seconds too.
   */
  #say(line: string): void {
    this.x_hide1.visible = line !== '';
    this.x_qpkLab.text = line;
    this.x_talk.vScrollBar.value = 0;
    this.#spokenAt = TimeUtil.now();
    TimeUtil.removeTimer(this);
    if (line) TimeUtil.addTimer(this);
  }
  /**
   * A line spoken at 10,000 is cleared by the first tick at 15,000 or later; clearing it also
   * removes the timer.
   */
  upDate(now: number): void {
    if (now - this.#spokenAt >= DIALOGUE_MS) this.#say('');
  }
}
registerView('FavorabilityGive', FavorabilityGive);

export class FavorabilityGiveControl extends BaseControl<FavorabilityGive> {
  constructor() {
    super('FavorabilityGive', AFFINITY_FEATURE);
  }
}
register('FavorabilityGiveControl', FavorabilityGiveControl);
