import { getInstance, register, registerView } from '../../../core/registry.ts';
import type { Node } from '../../../engine/Node.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { NavStuffBarItem } from './NavStuffBarItem.ts';

/** Width of a cell, and the gap behind it. */
const CELL = 154;
const GAP = 4;

/** Title and currencies above the windows of activities and modes. */
export class NavStuffBar extends sceneView('NavStuffBar/NavStuffBar') {
  override mouseThrough = true;
}
registerView('NavStuffBar', NavStuffBar);

export class NavStuffBarControl extends BaseControl<NavStuffBar> {
  override isRecycleUi = false;
  /** Whether the strip was filled since the last window opened. */
  isSetData = false;

  constructor() {
    super('NavStuffBar');
  }

  override openView(parent: Node): boolean {
    super.openView(parent);
    getInstance('PanelControl').setStuff(this);
    return true;
  }
  override playerLeft(): void {
    super.playerLeft();
    this.isSetData = false;
  }
  setVis(visible: boolean): void {
    if (this.view) this.view.visible = visible;
  }
  getStuffVis(): boolean {
    return this.view?.visible ?? false;
  }

  /** Fills the strip with currencies, "id:type:num", whose number isn't used. If `skin` is "", the title stays. */
  setStuffData(skin: string, items: readonly string[]): void {
    const { view } = this;
    if (!view) return;
    if (skin) view.x_icon.skin = skin;
    this.isSetData = true;
    view.visible = getInstance('PanelControl').selectControl !== undefined;
    view.x_list.width = Math.max(0, items.length * (CELL + GAP) - GAP);
    EuiUtil.setListData(view.x_list, NavStuffBarItem, items, false, false);
  }
}
register('NavStuffBarControl', NavStuffBarControl);
