/*
 * Shows a piece of equipment, or a mere kind of it, with buttons for sources, training and the
 * lock. `showDetails` fills the scene from the request; `#own` then decides whether training and
 * lock are offered, and is asked again on each tap and lock message.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import type { EquipInfoModel } from '../../equip/EquipInfoModel.ts';
import { bagEntry } from '../../equip/panel/bagEntry.ts';
import { isPiece, type ShownEquip, showDetails, showLock, toggleLock } from '../../equip/show/details.ts';
import { itemType } from '../items/itemType.ts';
import { closeForSources } from './showItem.ts';

/** A piece of equipment. With `isEnemy` false it isn't the player's, so he can neither train nor lock it. */
export class PackEquipTipUi extends smallPanel('Equip/EquipDress', { isBackImg: false })<{
  equip: ShownEquip;
  isEnemy?: boolean;
}> {
  /** The player's own piece. */
  get #own(): EquipInfoModel | undefined {
    // Left out, `isEnemy` counts as true, so callers must pass `false` for a piece of somebody
    // else.
    const { equip, isEnemy = true } = this.data;
    return isEnemy && isPiece(equip) ? equip : undefined;
  }

  override initData(): void {
    showDetails(this, this.data.equip);
    this.x_btn1.visible = false;
    this.x_btn2.label = T.LAIYUAN;
    // Reads the prop that belongs to `x_propRT`, so it has to follow `showDetails`. No prop or no
    // sources hides the button.
    this.x_btn2.visible = !!this.x_propRT.prop?.getSource().length;
    this.x_btn3.visible = this.x_lock.visible = !!this.#own;
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.EQUIP_LOCK);
  }
  override recvMsg(): void {
    if (this.#own) showLock(this, this.#own);
  }

  override touchTapHandler({ target }: Touch): void {
    const own = this.#own;
    if (target === this.smallPanelBack || target === this.maskImg) this.cost();
    else if (target === this.x_btn2) closeForSources(this, this.data.equip.equipId, itemType.equip);
    else if (own && target === this.x_btn3) this.#train(own);
    else if (own && target === this.x_lock) toggleLock(own);
  }
  /** Opens the equipment screen with the hero who wears the piece, or with the piece alone if no deployed hero does. */
  #train({ id }: EquipInfoModel): void {
    const heroes = getInstance('HeroService');
    const views = getInstance('ViewControl');
    const wearer = heroes.getEquipIdByHero(id);
    // Piece and hero are selected before a screen is opened, so that it finds them in place.
    getInstance('EquipService').sel_id = id;
    if (wearer) heroes.setSelectHeroId(wearer.heroId);
    this.cost();
    // A deployed wearer leads to `EquipControl`. A wearer in reserve and a piece that nobody wears
    // both lead to `EquipPackIntoControl`, told apart by the `bagEntry` value.
    if (wearer?.getIsBattle()) views.addPanel('EquipControl', undefined);
    else views.addPanel('EquipPackIntoControl', wearer ? bagEntry.reserveHero : bagEntry.unworn);
  }
}
registerView('PackEquipTipUi', PackEquipTipUi);
