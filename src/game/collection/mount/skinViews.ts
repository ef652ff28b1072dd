/** The screen of mount skins, and its pop-ups. */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import { Contents } from '../../../ui/Contents.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { paintButton } from '../../../ui/tools/paintButton.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, sceneView, smallPanel } from '../../../ui/views/scenes.ts';
import { showCost } from '../../common/cost.ts';
import { countdown } from '../../common/countdown.ts';
import { showSkeleton } from '../../common/showSkeleton.ts';
import { mainKeys, percentKeys } from '../../hero/power/attributes.ts';
import { bonusLines, bonusWords } from '../bonusLines.ts';
import { MountBloodAllPropItemUi } from './bloodViews.ts';
import { FIRST_STAGE, type SkinRow } from './tables.ts';

/** The figure needs some mount's id, though the skin hides how that mount looks. */
const ANY_MOUNT = 1;
const MARK = { worn: 'HeroSkin/img_skin_4.png', locked: 'HeroSkin/img_skin_2.png' } as const;

const skins = () => getInstance('MountSkinService');

/**
 * A bonus without a unit gets the T.QUANTI prefix, while one with a unit stands as it is.
 * MountSkinTotal names its lines by the same rule, so change both together.
 */
const getOneAddText = (row: SkinRow): string =>
  bonusLines(row)
    .map((line) => (line.unit ? '' : T.QUANTI) + bonusWords(line))
    .join('  ');

class MountSkinList extends sceneItem('MountSkin/MountSkinList')<SkinRow> {
  /**
   * Everything is read from the service again on each call. The card keeps no state of its own
   * that could become outdated.
   */
  override dataChange(row: SkinRow): void {
    const isActive = skins().isAction(row.id);
    this.x_card.skin = row.card;
    this.x_card.gray = !isActive;
    this.x_name.text = row.name;
    this.x_name.color = Contents.nameColour(row.quality);
    // Worn is tested first, since a worn skin is also activated. A skin that is activated but not
    // worn gets no mark.
    this.x_mark.skin = skins().isWear(row.id) ? MARK.worn : isActive ? '' : MARK.locked;
    this.x_select.visible = skins().nowSelectId === row.id;
    this.x_red.visible = skins().getMountRed(row);
    onTap(this.x_ground, () => skins().select(row.id));
  }
}

export class MountSkinUi extends sceneView('MountSkin/MountSkin') {
  /** Sorted once, so that no card changes its place under the player's finger. */
  #rows: SkinRow[] = [];

  /**
   * Gives -1 when the selected skin is not among the rows. Callers then find no row at that index
   * and have to allow for it.
   */
  get #index(): number {
    return this.#rows.findIndex(({ id }) => id === skins().nowSelectId);
  }

  override init(): void {
    // The selection is read before getSortSkinArr and put back after it when the player returns
    // from another window, so he finds the skin he had been looking at. On a first opening the
    // service's own choice stands.
    const chosen = skins().nowSelectId;
    this.#rows = skins().getSortSkinArr();
    if (this.comesBack) skins().select(chosen);
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.MOUNTSKIN_ACTION);
    this.addMessage(MsgCMD.MOUNTSKIN_SELECT);
    this.addMessage(MsgCMD.GOOD_NUM_REFRESH);
  }
  override recvMsg(): void {
    const row = this.#rows[this.#index];
    EuiUtil.setListData(this.x_list, MountSkinList, this.#rows);
    this.x_count.text = fillIn(T.MOUNT_SKIN_COUNT, [skins().skinArr.length, this.#rows.length]);
    this.x_leftBtn.visible = this.#index > 0;
    // With three skins, index 0 hides the left arrow and index 2 the right one. With no rows the
    // index is -1 and both are hidden.
    this.x_rightBtn.visible = this.#index < this.#rows.length - 1;
    this.x_btn.visible = this.x_showBtn.visible = row !== undefined;
    // The list, the count and the arrows are already up to date here. What follows needs a
    // selected row.
    if (!row) return;
    this.x_name.text = row.name;
    this.x_name.color = Contents.nameColour(row.quality, 1);
    this.x_bonus.text = getOneAddText(row);
    showSkeleton(this.x_figure, row.image1);
    this.#showState(row);
  }

  override touchTapHandler({ target }: Touch): void {
    const views = getInstance('ViewControl');
    if (target === this.x_leftBtn) this.#step(-1);
    else if (target === this.x_rightBtn) this.#step(1);
    else if (target === this.x_showBtn) views.addSmallPanel(makeView('MountSkinShow'));
    else if (target === this.x_totalBtn) views.addSmallPanel(makeView('MountSkinTotal'));
    else if (target === this.x_btn) this.#act();
  }
  #step(by: number): void {
    const row = this.#rows[this.#index + by];
    // Stepping past either end finds no row and changes nothing.
    if (!row) return;
    skins().select(row.id);
    // Must follow the select, because #index reads the new selection. The card before the selected
    // one stays in view: index 3 scrolls to 2, while 0 and 1 both scroll to 0.
    this.x_list.scrollTo(Math.max(0, this.#index - 1));
  }
  /**
   * One button has three uses, and the order of the tests must match the label set in #showState.
   * An activated skin is worn, or taken off by wearing 0 if it is on already. Any other skin is
   * activated.
   */
  #act(): void {
    const row = this.#rows[this.#index];
    if (!row) return;
    if (skins().isAction(row.id)) skins().wear(skins().isWear(row.id) ? 0 : row.id);
    else skins().activate(row);
  }

  /**
   * An undefined end means that no time limit is known: the text then says whether the skin is
   * held for ever or still locked. With an end, the time box replaces that text.
   */
  #showState(row: SkinRow): void {
    const [isActive, isWorn, end] = [skins().isAction(row.id), skins().isWear(row.id), skins().endOf(row.id)];
    this.x_state.text = isActive ? T.MOUNT_SKIN_FOR_EVER : T.MOUNT_SKIN_LOCKED;
    this.x_state.visible = end === undefined;
    this.x_timeBox.visible = end !== undefined;
    if (end) countdown(this.x_time, end);
    // The price matters only until activation, after which the button merely puts the skin on or
    // takes it off.
    this.price.box.visible = !isActive;
    showCost(this.price, row.cost, { held: true });
    this.x_btn.label = isWorn ? T.MOUNT_SKIN_TAKE_OFF : isActive ? T.MOUNT_SKIN_WEAR : T.MOUNT_SKIN_ACTIVATE;
    paintButton(this.x_btn, isWorn ? 'blue' : 'yellow');
    this.x_red.visible = skins().getMountRed(row);
  }
}
registerView('MountSkinUi', MountSkinUi);

/** The player on a mount with the selected skin. */
export class MountSkinShow extends smallPanel('MountSkin/MountSkinShow') {
  override initData(): void {
    const { sexId } = getInstance('UserDataModel');
    const fashion = getInstance('LeadActorService').getFashionId();
    const title = getInstance('LeadingTitleService').getTitleId();
    // Mount and stage are fixed values and MountService is not consulted, so the preview does not
    // depend on which mounts the player owns. The selected skin goes in last.
    this.x_user.setInfo(sexId, fashion, ANY_MOUNT, FIRST_STAGE, title, 1, 0, '', skins().nowSelectId);
  }
}
registerView('MountSkinShow', MountSkinShow);

/** What all activated skins give. All eight attributes are listed, even those at 0. */
export class MountSkinTotal extends smallPanel('MountSkin/MountSkinTotal') {
  override initData(): void {
    const sum = skins().nowAddConfig;
    const lines = [...mainKeys, ...percentKeys].flatMap((key) =>
      bonusLines({ [key]: 1 }).map((line) => ({
        ...line,
        name: (line.unit ? '' : T.QUANTI) + line.name,
        now: sum[key],
      })),
    );
    this.x_title.text = T.ALLADD;
    EuiUtil.setListData(this.x_list, MountBloodAllPropItemUi, lines);
  }
}
registerView('MountSkinTotal', MountSkinTotal);
