/*
 * Shows the totems of one type in rows of tiles, with lists to choose the type and the quality.
 * Both choices are kept in TotemService, where the view and its items read them, and messages tell
 * the parties that a choice has changed. A tap stores the choice and sends a message, on which the
 * items repaint and the view refills or scrolls its list. Scrolling by hand runs the other way:
 * the view works out the quality at that position, stores it and informs the quality items with a
 * message of its own.
 */
import { MsgCMD } from '../../core/events.ts';
import { Message, type Received } from '../../core/Message.ts';
import { isGiven } from '../../core/parse.ts';
import { getInstance, getInstance2, makeView, registerView } from '../../core/registry.ts';
import { TxtContents as T } from '../../core/texts.ts';
import { family } from '../../engine/family.ts';
import type { Touch } from '../../engine/Node.ts';
import { itemType } from '../../game/bag/items/itemType.ts';
import { TipsControl } from '../../ui/TipsControl.ts';
import { EuiUtil } from '../../ui/views/EuiUtil.ts';
import { sceneItem, sceneView } from '../../ui/views/scenes.ts';
import { BLANK, type CollectionRow } from './collection.ts';
import { debrisRow } from './TotemDebris.ts';
import type { TotemRow } from './TotemInfo.ts';
import { showTile } from './tile.ts';

const totems = () => getInstance2('TotemService');

/** A type of totems. */
class TotemCombo extends sceneItem('Game2/Totem/TotemCombo')<{ type: number; txt: string }> {
  override dataChange({ type, txt }: this['data']): void {
    const isChosen = totems().currType === type;
    this.x_name.text = txt;
    this.x_name.color = isChosen ? '#ffffff' : '#544339';
    this.x_select.visible = isChosen;
  }
  override touchTapHandler(): void {
    // The choice must be stored before the message goes out, because the receivers read currType
    // to repaint themselves.
    totems().currType = this.data.type;
    Message.send(MsgCMD.TOTEMTYPER);
  }
  /**
   * Both the item that gains the choice and the one that loses it have to repaint, so each listens
   * for itself.
   */
  override addViewHandler(): void {
    this.addMessage(MsgCMD.TOTEMTYPER);
  }
  override recvMsg(): void {
    this.dataChange(this.data);
  }
}

/** A quality of the chosen type. */
class TotemQualityItem extends sceneItem('Game2/Totem/TotemQualityItem')<number> {
  override dataChange(quality: number): void {
    this.x_icon.skin = `Totem/TotemQ${quality}.png`;
    this.x_name.text = T.TOTEM4[quality] ?? '';
    this.x_select.visible = totems().currQuality === quality;
  }
  override touchTapHandler(): void {
    totems().currQuality = this.data;
    Message.send(MsgCMD.TOTEMTQUALITY);
  }
  override addViewHandler(): void {
    // The first message comes from a tap on a quality, the second from scrolling the list. Here
    // both merely move the highlight.
    this.addMessage(MsgCMD.TOTEMTQUALITY);
    this.addMessage(MsgCMD.TOTEMTQUALITY1);
  }
  override recvMsg(): void {
    this.dataChange(this.data);
  }
}

/** Opens the tip of a totem. If the player lacks it, the tip of its fragments says where they come from. */
function openTotem(id: number): void {
  if (totems().getTotemById(id)) {
    totems().openTotemTips(id);
    return;
  }
  const fragments = debrisRow(id);
  if (!fragments) return;
  // The tip of the fragments opens if the totem can be activated, since that tip has the button
  // for it, or if the row gives no source to show. Otherwise the panel of sources opens directly,
  // with a hint on top.
  if (totems().isJiHuoById(id) || !isGiven(fragments.source)) {
    totems().openTotemDebrisTips(id);
    return;
  }
  getInstance('ViewControl').addSmallPanel(makeView('PackSourceUI', { id, type: itemType.totemShard }));
  TipsControl.show(T.TOTEM38);
}

/** Two totems side by side. */
class TotemItem extends sceneItem('Game2/Totem/TotemItem')<CollectionRow> {
  override dataChange(row: CollectionRow): void {
    for (const [i, tile] of family(this, 'tile').entries()) {
      // A row that is too short and a BLANK slot both hand undefined to showTile, so a tile
      // without a totem is still passed through it.
      const slot = row[i];
      showTile(tile, slot === undefined || slot === BLANK ? undefined : this.#shown(slot));
    }
  }
  #shown({ id, name, quality, image }: TotemRow): Parameters<typeof showTile>[1] {
    const totem = totems().getTotemById(id);
    // A totem that the player lacks is drawn from its table row alone: an image "a" becomes
    // "a_gray.png", with level 0, no stars and no light.
    return {
      image: totem ? image : `${image}_gray.png`,
      quality,
      name: `${name} ${totem?.totemLv ?? 0}${T.LV}`,
      stars: totem?.totemStar ?? 0,
      light: totem && 'B',
      isRed: totems().hasRed(id),
      tapped: () => openTotem(id),
    };
  }
  /**
   * The tiles follow changes of their totems themselves. The view answers these same messages by
   * refreshing its red marks only, so the list is not refilled and need not scroll.
   */
  override addViewHandler(): void {
    const { TOTEMADD, TOTEMDRADD, TOTEMUPLV, TOTEMUPSTAR, GOOD_NUM_REFRESH } = MsgCMD;
    this.addMessage(TOTEMADD, TOTEMDRADD, TOTEMUPLV, TOTEMUPSTAR, GOOD_NUM_REFRESH);
  }
  override recvMsg(): void {
    this.dataChange(this.data);
  }
}

/** The collection of totems. */
export class TotemUi extends sceneView('Game2/Totem/Totem') {
  /** The list scrolls to the chosen quality. That stays chosen even if the list can't scroll so far. */
  #isScrolling = false;

  override init(): void {
    EuiUtil.setListData(this.x_typeList, TotemCombo, totems().getTotemType());
    this.x_list.scrollBar.on('change', this.#scrolled, this);
    this.#showType();
    this.#refreshRed();
  }
  override addViewHandler(): void {
    const { TOTEMTYPER, TOTEMTQUALITY, TOTEMADD, TOTEMDRADD, TOTEMUPLV, TOTEMUPSTAR, TOTEMLIANJIN } = MsgCMD;
    const { TOTEMLIANJIN_RED, TTZL_GETMSG, TTZL_GETAWARD, TTZL_BUY, TTZL_GETEXP, GOOD_NUM_REFRESH } = MsgCMD;
    this.addMessage(TOTEMTYPER, TOTEMTQUALITY, GOOD_NUM_REFRESH);
    this.addMessage(TOTEMADD, TOTEMDRADD, TOTEMUPLV, TOTEMUPSTAR, TOTEMLIANJIN);
    this.addMessage(TOTEMLIANJIN_RED, TTZL_GETMSG, TTZL_GETAWARD, TTZL_BUY, TTZL_GETEXP);
  }
  /**
   * Only a change of type refills the lists, and a tapped quality only scrolls. The other messages
   * lead to a fresh look at the two red marks.
   */
  override recvMsg(...[event]: Received): void {
    if (event === MsgCMD.TOTEMTYPER) this.#showType();
    else if (event === MsgCMD.TOTEMTQUALITY) this.#goTo(totems().getIndexByQuality(true));
    else this.#refreshRed();
  }
  override touchTapHandler({ target }: Touch): void {
    const views = getInstance('ViewControl');
    if (target === this.x_boostBtn) views.addSmallPanel(makeView('TotemAmplify'));
    else if (target === this.x_attBtn) views.addSmallPanel(makeView('TotemAttributeAll'));
    else if (target === this.x_passBtn) getInstance2('TTZLService').open();
  }

  /** Leaves out the blank first and last rows: they are for a list that shows the chosen row in its middle. */
  #showType(): void {
    // Of five rows the middle three remain, and an empty list stays empty.
    const rows = totems().getTotemByType().slice(1, -1);
    const qualities = totems().getTotemQuality(true);
    // The quality chosen under the former type may not exist in this one. The first row's quality
    // then takes its place, or 0 if there are no rows. This has to come before the quality list is
    // filled, as its items compare themselves with currQuality.
    if (!qualities.includes(totems().currQuality)) totems().currQuality = rows[0] ? qualityOf(rows[0]) : 0;
    // toReversed makes a copy, so the array that the service handed out keeps its order.
    EuiUtil.setListData(this.x_qualityList, TotemQualityItem, qualities.toReversed());
    EuiUtil.setListData(this.x_list, TotemItem, rows);
    const ownsAny = rows.some((row) => row.some((slot) => slot !== BLANK && totems().getTotemById(slot.id)));
    // If the player owns none of this type, the list begins with the best.
    this.#goTo(totems().getIndexByQuality(!ownsAny));
  }
  #goTo(index: number): void {
    // The flag covers change events raised while scrollTo runs. Without it, #scrolled would
    // replace the chosen quality with that of the row where the list came to a stop.
    this.#isScrolling = true;
    this.x_list.scrollTo(index);
    this.#isScrolling = false;
  }
  #scrolled(): void {
    if (this.#isScrolling) return;
    // A negative scroll value is read as the top of the list.
    const quality = totems().getRecordYandQ(Math.max(0, this.x_list.scrollBar.value));
    // A negative quality stands for no result. The comparison with the current one keeps a scroll
    // within the same quality from sending a message at every change.
    if (quality < 0 || quality === totems().currQuality) return;
    totems().currQuality = quality;
    // TOTEMTQUALITY would make this view call #goTo and pull the list away from where the player
    // is scrolling, so the quality items get a separate message.
    Message.send(MsgCMD.TOTEMTQUALITY1);
  }
  #refreshRed(): void {
    this.x_boostRed.visible = getInstance2('TotemAmplifyService').getRed();
    this.x_passRed.visible = getInstance2('TTZLService').redHandler();
  }
}
registerView('TotemUi', TotemUi);

/**
 * Only the first slot counts. If it holds no totem row, the quality is 0.
 */
const qualityOf = (row: CollectionRow): number => (typeof row[0] === 'object' ? row[0].quality : 0);
