/*
 * Builds a catalogue of every totem in the game, owned or not, grouped by quality. The service
 * sorts the table rows and cuts them into list rows; the view hands these to its list once, when
 * it opens, and each list item draws its tiles from one row. Ownership enters only through the
 * count beside a quality. The messages that the view listens to refresh the red dot on the pass
 * button and leave the list alone.
 */
import { MsgCMD } from '../../core/events.ts';
import { getInstance, getInstance2, makeView, register, registerView } from '../../core/registry.ts';
import { TxtContents as T } from '../../core/texts.ts';
import { family } from '../../engine/family.ts';
import { SelfOpenId } from '../../game/city/SelfOpenId.ts';
import { BaseControl } from '../../ui/BaseControl.ts';
import { onTap } from '../../ui/tools/onTap.ts';
import { EuiUtil } from '../../ui/views/EuiUtil.ts';
import { sceneItem, sceneView } from '../../ui/views/scenes.ts';
import { ALL, bestFirst, rowsByQuality, totemsOf } from './collection.ts';
import { type TotemRow, topStarOf } from './TotemInfo.ts';
import { tipOf } from './TotemService.ts';
import { showTile } from './tile.ts';

/**
 * Qualities up to 3 share the first colour, 4 and 5 the second, and anything higher the third. The
 * fallback quality 0 of an empty row therefore gets the first colour.
 */
const colourOf = (quality: number): string => (quality <= 3 ? '#ff14fc' : quality <= 5 ? '#ff7e00' : '#ff0000');

interface AtlasRow {
  totems: readonly TotemRow[];
  /** This row begins a new quality. */
  isFirst: boolean;
}

/** Every totem there is, the best first. */
export class TotemAtlasService extends BaseControl {
  constructor() {
    super('TotemAtlas', SelfOpenId.TTZL);
  }
  getArr(): AtlasRow[] {
    const rows = rowsByQuality([...totemsOf(ALL)].sort(bestFirst), 3);
    // For i = 0 the previous row is undefined, so the first row begins a quality. Row qualities 6,
    // 6, 5 give true, false, true, which holds only because the rows are sorted beforehand.
    return rows.map((totems, i) => ({ totems, isFirst: totems[0]?.quality !== rows[i - 1]?.[0]?.quality }));
  }
  getNumByQuality(quality: number): { curr: number; totle: number } {
    const rows = totemsOf(ALL).filter((row) => row.quality === quality);
    const owned = rows.filter(({ id }) => getInstance2('TotemService').getTotemById(id));
    return { curr: owned.length, totle: rows.length };
  }
}
register('TotemAtlasService', TotemAtlasService);

const atlas = () => getInstance2('TotemAtlasService');

class TotemAtlasItem extends sceneItem('Game2/Totem/TotemAtlasItem')<AtlasRow> {
  override dataChange({ totems, isFirst }: AtlasRow): void {
    const quality = totems[0]?.quality ?? 0;
    const { curr, totle } = atlas().getNumByQuality(quality);
    this.x_head.visible = isFirst;
    this.x_quality.text = `${T.TOTEM4[quality] ?? ''}${T.TOTEM2}`;
    this.x_quality.color = colourOf(quality);
    this.x_count.text = `(${curr}/${totle})`;
    for (const [i, tile] of family(this, 'tile').entries()) {
      const totem = totems[i];
      // A tile past the end of a short row is still passed on, with undefined for its totem. The
      // stars are the highest the totem can reach, not those of the player's own.
      showTile(tile, totem && { ...totem, stars: topStarOf(totem), light: 'A', tapped: () => openTip(totem.id) });
    }
  }
}
const openTip = (id: number): void =>
  getInstance('ViewControl').addSmallPanel(makeView('TotemTips', { type: tipOf.atlas, id }));

/** The totems as they are at their highest star, and the way to their pass. */
export class TotemAtlas extends sceneView('Game2/Totem/TotemAtlas') {
  override init(): void {
    EuiUtil.setListData(this.x_list, TotemAtlasItem, atlas().getArr());
    onTap(this.x_passBtn, () => getInstance2('TTZLService').open());
    // Sets the red dot at opening, before any message has arrived.
    this.recvMsg();
  }
  override addViewHandler(): void {
    const { TTZL_GETMSG, TTZL_GETAWARD, TTZL_BUY, TTZL_GETEXP } = MsgCMD;
    this.addMessage(TTZL_GETMSG, TTZL_GETAWARD, TTZL_BUY, TTZL_GETEXP);
  }
  override recvMsg(): void {
    this.x_passRed.visible = getInstance2('TTZLService').redHandler();
  }
}
registerView('TotemAtlas', TotemAtlas);
