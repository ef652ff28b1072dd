/*
 * Draws one plot of the dungeon's map and answers a tap on it, both from the same Plot. With each
 * change of data the widgets are set anew from type, stage, isShow and isFight, so nothing stays
 * of the plot shown before. A tap leads on to a fight, a shop, the next layer or a find, as the
 * plot's state decides.
 */
import { getInstance, makeView } from '../../core/registry.ts';
import { Table } from '../../core/Table.ts';
import type { Touch } from '../../engine/Node.ts';
import { sceneItem } from '../../ui/views/scenes.ts';
import { getDrNpcRes } from './guards.ts';
import { getMaxLayer } from './layers.ts';
import { type Plot, plotType } from './map.ts';

/** By how many pixels a boss rises from his plot once he can be challenged. */
const LIFT = 12;
const GATE = 'AsgardIndiana/gate.png';

const icons: Readonly<Record<number, string>> = {
  [plotType.chest]: 'AsgardIndiana/chest.png',
  [plotType.turntable]: 'AsgardIndiana/wheel.png',
  [plotType.drug]: 'AsgardIndiana/drug.png',
  [plotType.rune]: 'AsgardIndiana/rune.png',
  [plotType.merchant]: 'AsgardIndiana/merchant.png',
};
/** The picture of what lies on a plot. On a beaten boss's plot it is the gate to the next layer. */
export const iconOf = ({ type, id }: Plot): string =>
  type === plotType.buff ? (Table.get('talentConfig', id)?.icon ?? '') : (icons[type] ?? GATE);

export class MapCell extends sceneItem('AsgardIndiana/AsgardIndianaMapList')<Plot> {
  override dataChange(plot: Plot): void {
    const { type, stage, isShow, isFight } = plot;
    const isBoss = type === plotType.boss;
    // A beaten guard has a stage other than 0, so he loses his frame and head, and the picture
    // comes from iconOf instead.
    const isGuard = (isBoss || type === plotType.guard) && !stage;
    this.x_touying.visible = this.x_box.visible = isShow;
    this.x_di.visible = this.x_kuang.visible = isGuard;
    this.x_img.skin = isGuard ? (getDrNpcRes(plot)?.head ?? '') : iconOf(plot);
    this.x_img.gray = isGuard && !isFight;
    this.x_lock.visible = isGuard && !isFight;
    this.x_box.y = isBoss && isFight ? -LIFT : 0;
    this.x_nextLab.visible = isBoss && stage === 1 && plot.levelNum < getMaxLayer();
  }

  override touchTapHandler(_touch: Touch): void {
    const { type, stage, isShow, isFight } = this.data;
    const views = getInstance('ViewControl');
    const dungeon = getInstance('AsgardIndianaService');
    if (!isShow) return;
    // The empty party is checked first, whatever was tapped. A boss who is neither beaten nor
    // ready for a challenge passes through all branches, so a tap on him does nothing.
    if (!dungeon.party.heros.length) dungeon.startDoubtful();
    else if (isFight) views.addSmallPanel(makeView('AsgardIndianaFight', this.data));
    else if (type === plotType.boss && stage) dungeon.nextLayer();
    else if (type === plotType.merchant) views.addSmallPanel(makeView('AsgardIndianaShop', this.data));
    else if (type !== plotType.boss) dungeon.finds.take(this.data);
  }
}
