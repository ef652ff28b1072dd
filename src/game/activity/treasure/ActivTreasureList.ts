import { getInstance } from '../../../core/registry.ts';
import { sceneNode } from '../../../ui/views/scenes.ts';
import { showAward } from '../../common/AwardStrip.ts';
import type { PointAwardRow } from './ActivTreasureService.ts';

/** An award on the bar of points. While it can be claimed, its frame lies over the thing and takes the tap. */
export class ActivTreasureList extends sceneNode('ActivTreasure/ActivTreasureList') {
  readonly row: PointAwardRow;

  constructor(row: PointAwardRow) {
    super();
    this.row = row;
    this.x_numLab.text = String(row.num);
    showAward(this.x_propRT, row.award);
    this.x_selImg.on('tap', () => getInstance('ActivTreasureService').drawIntAward(row));
  }

  refresh(): void {
    const service = getInstance('ActivTreasureService');
    const isClaimable = service.intrgralRed(this.row);
    this.x_redImg.visible = isClaimable;
    this.x_selImg.visible = isClaimable;
    this.x_numLab.color = isClaimable ? '#fff000' : '#ffffff';
    this.x_draw.visible = service.getIntIsDraw(this.row.id);
  }
}
