/*
 * Draws one tile from the row that BigRiskService gives for its present level. The tile keeps only
 * its number, so refresh must run after a change of state before a risen level or another award
 * shows.
 */
import { isGiven } from '../../../core/parse.ts';
import { getInstance, getInstance2, makeView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { showAward } from '../../../game/common/AwardStrip.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { sceneNode } from '../../../ui/views/scenes.ts';
import { tileKind } from './BigRiskService.ts';

const grounds: Record<number, string> = { 3: 'BigRisk/bigRisk_15.png', 4: 'BigRisk/bigRisk_5.png' };
const USUAL = 'BigRisk/tile.png';

/** A tile of the dice board. */
export class BigRiskView extends sceneNode('Game2/BigRisk/BigRiskView') {
  readonly #tile: number;

  constructor(tile: number) {
    super();
    this.#tile = tile;
    this.name = `BigRiskView${tile}`;
  }

  refresh(): void {
    const row = getInstance2('BigRiskService').tileAt(this.#tile);
    const hasAward = isGiven(row?.award);
    this.x_bg_1.skin = grounds[row?.siteType ?? 0] ?? USUAL;
    this.x_propRT1.visible = hasAward;
    // The icon takes the place of a missing award; without a row it is hidden as well.
    this.x_icon.visible = row !== undefined && !hasAward;
    this.x_lvBox.visible = hasAward && row?.type !== tileKind.plain;
    this.x_lvTxt.text = `${row?.lv ?? ''}${T.JI}`;
    if (row && hasAward) showAward(this.x_propRT1, row.award);
    const isEvent = row?.type === tileKind.event;
    // Set anew at each refresh, since the row, and with it the type, may have changed.
    onTap(this, isEvent ? explain : undefined);
  }
}

const explain = (): void => getInstance('ViewControl').addSmallPanel(makeView('PublicExplainPanel', T.BIGRISK_6));
