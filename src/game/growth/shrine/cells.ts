/*
 * Draws the cells of the shrine's two lists: the things to choose from, and the buttons that
 * switch the action. A cell doesn't store whether it is chosen. A tap goes to
 * ShrineService.toggle, the service sends SHRINE_SELECT, and each thing's cell then looks up its
 * own id in the choice.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { HBox } from '../../../engine/Box.ts';
import type { Image } from '../../../engine/Image.ts';
import type { Label } from '../../../engine/Label.ts';
import { spaced } from '../../../engine/text/spaced.ts';
import { Contents } from '../../../ui/Contents.ts';
import { pauseGuide } from '../../../ui/tools/guide.ts';
import { tapOrHold } from '../../../ui/tools/hold.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { sceneItem } from '../../../ui/views/scenes.ts';
import type { BitmapFontUi } from '../../../ui/widgets/BitmapFontUi.ts';
import { FntCMD } from '../../../ui/widgets/FntCMD.ts';
import { PropParsingTools } from '../../bag/items/PropParsingTools.ts';
import { paintTab } from '../../common/choice.ts';
import { type Offering, type ShrineAction, shrineAction } from './pages.ts';

interface OfferingNodes {
  x_icon: Image;
  x_badge: Image;
  x_name: Label;
  x_numBox: HBox;
  x_fntRunTime: BitmapFontUi;
}

/**
 * Needs only an object with these nodes, so other views can draw an offering the same way.
 */
export function showOffering(cell: OfferingNodes, { icon, badge, name, quality, lv }: Offering): void {
  cell.x_icon.skin = icon;
  cell.x_badge.skin = badge;
  cell.x_name.text = name;
  cell.x_name.color = Contents.nameColour(quality);
  cell.x_fntRunTime.rushFntHBox(cell.x_numBox, lv || '', FntCMD.PROP_WHITE, FntCMD.TOP, FntCMD.RIGHT);
}

export class ShrineItem extends sceneItem('Shrine/ShrineItem')<Offering & { guidName: string }> {
  constructor() {
    super();
    // Both callbacks read `data` when they run, so they act on what the cell holds at that moment,
    // although it is still without data here.
    tapOrHold(
      this.x_icon,
      () => getInstance('ShrineService').toggle(this.data),
      () => new PropParsingTools(this.data.item).addTip(),
    );
  }

  override dataChange(offering: this['data']): void {
    showOffering(this, offering);
    this.x_selectImg.visible = getInstance('ShrineService').chosen.includes(offering.id);
    this.x_icon.name = offering.guidName;
    if (offering.guidName) pauseGuide(false);
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.SHRINE_SELECT);
  }
  /**
   * Once the thing is chosen, the guide's name is taken off the icon. Undoing the choice doesn't
   * bring it back; only dataChange sets it again.
   */
  override recvMsg(): void {
    this.x_selectImg.visible = getInstance('ShrineService').chosen.includes(this.data.id);
    if (this.x_selectImg.visible) this.x_icon.name = '';
  }
}

export class ShrineBtnItem extends sceneItem('Shrine/ShrineBtnItem')<{ id: ShrineAction; open(): void }> {
  override dataChange({ id, open }: this['data']): void {
    this.x_name.text = spaced(id === shrineAction.rebirth ? T.SHRINE_REBORN : T.FENJIE);
    // Compared only while drawing; a switch of action shows because ShrineUI refreshes the list of
    // buttons afterwards.
    paintTab(this.x_btn, this.x_name, id === getInstance('ShrineService').selectId);
    onTap(this.x_btn, open);
  }
}
