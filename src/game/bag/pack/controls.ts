import { register } from '../../../core/registry.ts';
import type { Node } from '../../../engine/Node.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import type { PackUi } from './PackUi.ts';
import { type TabIndex, tab } from './tabs.ts';

/** The bag, opened at its props. */
export class PackControl extends BaseControl<PackUi> {
  readonly firstTab: TabIndex = tab.props;

  constructor() {
    super('PackUi');
  }
  /** When the player comes back from somewhere else, the view names the tab on which he left it. */
  override openView(parent: Node, data = this.firstTab): boolean {
    return super.openView(parent, data);
  }
}
export class PackHeroControl extends PackControl {
  override readonly firstTab = tab.heroes;
}
export class PackDebrisControl extends PackControl {
  override readonly firstTab = tab.shards;
}
register('PackControl', PackControl);
register('PackHeroControl', PackHeroControl);
register('PackDebrisControl', PackDebrisControl);
