/*
 * Fills a small panel about one war soul, either one that the player owns or a kind of soul as its
 * table row describes it. The row gives the icon, the colour of the name and the attributes at the
 * top level; an owned soul adds its level, its own name text and its wearer. Both sets of
 * attributes go through the same scoring, so the two power figures can be compared directly.
 */
import { getInstance, registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { Contents } from '../../../ui/Contents.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { showChanges } from '../../common/attributeChange.ts';
import { powerWords } from '../../common/powerWords.ts';
import type { Attributes } from '../../hero/power/attributes.ts';
import { attributeLines } from '../attributes.ts';
import { soulAttributes } from './tables.ts';

interface Asked {
  /** The id of the player's own soul; 0 if the tip is about a kind of soul. */
  soulId: number;
  /** The soul's row of `soulConfig`. */
  id: number;
  isConfig: boolean;
  isGet: number;
}

/** A war soul: what it gives now, and at its top level. */
export class TipSoul extends smallPanel('Soul/SoulTips')<Asked> {
  override initData({ soulId, id, isConfig }: Asked): void {
    const row = Table.get('soulConfig', id);
    if (!row) return;
    const souls = getInstance('SoulService');
    // For a kind of soul this stays undefined, and the lines below then fall back to level 0, the
    // name in the table and an empty wearer.
    const soul = isConfig ? undefined : souls.getSoulBySoulId(soulId);
    const [now, top] = [soulAttributes(row, soul?.lv ?? 0), soulAttributes(row, row.maxLv)];
    const powerOf = (attributes: Attributes) => powerWords(getInstance('PowerUtil').getPower(attributes));
    const wearer = soul && getInstance('HeroService').getHeroDataById1(soul.getDressNum());
    this.x_icon.skin = row.icon;
    this.x_name.text = soul?.getNameAndLv() ?? row.name;
    this.x_name.color = Contents.nameColour(row.quality);
    this.x_type.text = fillIn(T.SOUL_KIND, [T.SOUL_TYPES[row.type] ?? '', souls.getSoulNumById(id)]);
    this.x_wearer.text = wearer ? fillIn(T.SOUL_WORN_BY, [wearer.getName()]) : '';
    this.x_power.text = powerOf(now);
    this.x_topPower.text = T.SOUL_TOP + powerOf(top);
    showChanges(this.x_list, attributeLines(now, top));
  }
}
registerView('TipSoul', TipSoul);
