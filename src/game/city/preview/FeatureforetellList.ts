/*
 * Fills one row of the list of locked features. Picture, name, introduction and awards come from
 * the feature's config entry, while the condition, progress and reminder arrive as finished texts.
 */
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem } from '../../../ui/views/scenes.ts';
import { PublicIconListUI } from '../../bag/icon/PublicIconListUI.ts';
import { numStyle, PropParsingTools } from '../../bag/items/PropParsingTools.ts';
import type { Preview } from './FeatureforetellService.ts';

export class FeatureforetellList extends sceneItem('Featureforetell/FeatureforetellItem') {
  override dataChange({ feature, condition, progress, reminder }: Preview): void {
    this.x_icon.skin = feature.openIcon;
    this.x_name.text = feature.name;
    this.x_intro.text = feature.intro;
    this.x_condition.text = condition;
    this.x_now.text = progress;
    this.x_tip.text = reminder;
    // The awards need parsing first, then fill an icon list inside the row.
    const awards = PropParsingTools.PropParsingNotGroup(feature.award, numStyle.none);
    EuiUtil.setListData(this.x_award, PublicIconListUI, awards, false);
  }
}
