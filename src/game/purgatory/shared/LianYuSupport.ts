/*
 * Draws the pop-up in which a player borrows a friend's hero or lends one of his own, on two tabs.
 * The lists and the loan itself belong to the `SupportDesk` that the panel gets as its data. A
 * button calls `borrow`, `lend` or `takeBack` on the desk and changes nothing on the screen; the
 * panel is drawn anew from the desk when one of its two events comes or the tab changes.
 * `showLentHero` draws a single hero and also serves other scenes that have the same nodes.
 */
import { MsgCMD } from '../../../core/events.ts';
import { digitalConversion } from '../../../core/numberFormats.ts';
import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import type { HBox } from '../../../engine/Box.ts';
import { family } from '../../../engine/family.ts';
import type { Image } from '../../../engine/Image.ts';
import type { Label } from '../../../engine/Label.ts';
import { LianYuSupportItem1BaseItem, LianYuSupportItem2BaseItem } from '../../../ui/cells.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import type { BitmapFontUi } from '../../../ui/widgets/BitmapFontUi.ts';
import { FntCMD } from '../../../ui/widgets/FntCMD.ts';
import { TabRow } from '../../common/choice.ts';
import type { SupportDesk, SupportHero } from './SupportHero.ts';

/** The nodes of scenes with a `lentHero`. */
interface LentHeroNodes {
  x_icon: Image;
  x_fntBox: HBox;
  x_fntRunTime: BitmapFontUi;
  x_support: Image;
  x_iconAtt: Image;
  x_name: Label;
  x_powerValue: Label;
}

/**
 * Opens the details of a hero. Equipment is looked up only for the player's own heroes, whose
 * `friendId` is 0; a friend's hero is shown with an empty list.
 */
function lookAt({ heroInfo, friendId }: SupportHero): void {
  const ids = friendId ? [] : heroInfo.getDressEquipId();
  // An id that isn't found becomes an empty array, which `flatMap` drops, so the view gets no
  // gaps.
  const equip = ids.flatMap((id) => getInstance('EquipService').getById(id) ?? []);
  getInstance('ViewControl').addSmallPanel(makeView('ArenaOneHeroUi', { hero: heroInfo, equip }));
}

/** Draws a hero who is lent or can be lent. A tap on him shows his details. */
export function showLentHero(nodes: LentHeroNodes, support: SupportHero): void {
  const { heroInfo, power, friendId } = support;
  // A friend's hero never gets this mark, whatever position he has.
  const isSupport = !friendId && heroInfo.getPosition() === getInstance('HeroService').supportPos;
  nodes.x_icon.skin = heroInfo.getIcon(false);
  nodes.x_fntRunTime.rushFntHBox(nodes.x_fntBox, heroInfo.getLv(), FntCMD.PROP_WHITE, FntCMD.TOP, FntCMD.RIGHT);
  nodes.x_support.visible = isSupport && getInstance('PublicGame2Fun').supportIsCanOpen();
  nodes.x_iconAtt.skin = `PublicImage/img_class_${heroInfo.getClasses()}.png`;
  nodes.x_name.text = heroInfo.getName();
  nodes.x_powerValue.text = digitalConversion(power);
  onTap(nodes.x_icon, () => lookAt(support));
}

interface Row {
  support: SupportHero;
  desk: SupportDesk;
  /** Whether the hero has the red dot, as the best one to choose. */
  isBest: boolean;
}

class LianYuSupportItemNew1 extends LianYuSupportItem1BaseItem<Row> {
  override dataChange({ support, desk, isBest }: Row): void {
    const isBorrowed = desk.isBorrowed(support);
    showLentHero(this, support);
    // Empty if the lender isn't found among the friends.
    this.x_fromName.text = getInstance('FriendService').getFriendById(support.friendId)?.friendName ?? '';
    this.x_selected.visible = isBorrowed;
    // Exactly one of the three nodes is visible: the mark of the borrowed hero, the mark of one
    // who is too strong, or the button. Being borrowed comes first, so a borrowed hero who is over
    // the limit still shows as borrowed.
    this.x_overPower.visible = !isBorrowed && support.isOverPower;
    this.x_btn.visible = !isBorrowed && !support.isOverPower;
    this.x_red.visible = isBest;
    onTap(this.x_btn, () => desk.borrow(support));
  }
}

class LianYuSupportItemNew2 extends LianYuSupportItem2BaseItem<Row> {
  override dataChange({ support, desk, isBest }: Row): void {
    showLentHero(this, support);
    this.x_red.visible = isBest;
    onTap(this.x_btn, () => desk.lend(support));
  }
}

const tab = { friends: 1, own: 2 } as const;
type Tab = (typeof tab)[keyof typeof tab];
/** The y of the list with the player's own heroes: below the one who is lent, or in his place. */
const LIST_TOP = { below: 170, alone: 0 } as const;

/** The heroes that friends offer, and the player's own heroes, of which he can lend one. */
export class LianYuSupport extends smallPanel('LianYuTrial/LianYuSupport')<SupportDesk> {
  readonly #tabs = new TabRow<Tab>(family(this, 'x_btn'), [tab.friends, tab.own], { onChange: () => this.recvMsg() });

  override addViewHandler(): void {
    this.addMessage(MsgCMD.LIANYUTRIAL_GETSUPPORTMSG);
    this.addMessage(MsgCMD.RUSH_PLAYER_POWER);
    // The first drawing uses what the desk already holds, so the panel isn't blank while the
    // server is asked for the lists.
    this.recvMsg();
    this.data.load();
  }
  override recvMsg(): void {
    const desk = this.data;
    const isOwn = this.#tabs.chosen === tab.own;
    this.#tabs.showDots((it) => (it === tab.own ? desk.getMySupportRed() : desk.getFriendSupportRed()));
    this.x_tips.text = desk.hints[isOwn ? 1 : 0];
    this.x_friendBox.visible = !isOwn;
    this.x_ownBox.visible = isOwn;
    if (isOwn) this.#showOwn(desk);
    else this.#showFriends(desk);
  }
  #showFriends(desk: SupportDesk): void {
    const heroes = desk.friendsHeroes();
    // The first hero in the desk's order who can be borrowed and isn't yet. He is the strongest
    // such hero only if the desk sorts its list as `inShowOrder` does. Without the red dot on the
    // tab, `best` is false, which equals no hero, so no row has a dot either.
    const best = desk.getFriendSupportRed() && heroes.find((it) => !desk.isBorrowed(it) && !it.isOverPower);
    this.x_list1.setData(
      heroes.map((support) => ({ support, desk, isBest: support === best })),
      LianYuSupportItemNew1,
    );
  }
  #showOwn(desk: SupportDesk): void {
    const lent = desk.lentHero();
    this.x_lentBox.visible = lent !== undefined;
    this.x_rest.top = lent ? LIST_TOP.below : LIST_TOP.alone;
    if (lent) {
      // The panel has the nodes of a `LentHeroNodes` itself, so the lent hero is drawn straight
      // onto it and not into a list.
      showLentHero(this, lent);
      // The desk leaves `takeBack` out where a lent hero can only be replaced, and the button is
      // then hidden.
      this.x_takeBack.visible = desk.takeBack !== undefined;
      onTap(this.x_takeBack, () => desk.takeBack?.(lent));
    }
    const heroes = desk.lendable();
    // Rows are compared by power, so equals share the dot: with 500, 900 and 900, the last two
    // have it. Without the tab's dot, `most` is false and matches no power. An empty list gives
    // -Infinity, which has no row to meet.
    const most = desk.getMySupportRed() && Math.max(...heroes.map(({ power }) => power));
    this.x_list2.setData(
      heroes.map((support) => ({ support, desk, isBest: support.power === most })),
      LianYuSupportItemNew2,
    );
  }
}
registerView('LianYuSupport', LianYuSupport);
