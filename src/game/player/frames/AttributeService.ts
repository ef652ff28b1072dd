import { register } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { getPercenByName } from '../../hero/power/attributes.ts';

/** The columns with bonuses and their pictures, in the order of their ids and of their names in `LEADINGROLE_10`. */
const icons = {
  leadingAtk: 'atk',
  leadingSp: 'sp',
  talismanDamage: 'damage',
  talismanMitigation: 'mitigation',
  talismanCritiDamage: 'damage',
  talismanCrit: 'crit',
  talismanEffectHit: 'hit',
  hp: 'hp',
  atk: 'atk',
  def: 'def',
  sp: 'sp',
  crit: 'crit',
  critiDamage: 'damage',
  icrit: 'icrit',
  effectHit: 'talisman_effect_hit',
  effectDodge: 'effect_dodge',
  hit: 'hit',
  dodge: 'dodge',
  trueDamage: 'true_damage',
  damage: 'damage',
  mitigation: 'mitigation',
  pvpDamage: 'damage',
  pvpMitigation: 'mitigation',
  leadingHp: 'hp',
  talismanIcrit: 'icrit',
} as const;
export type AttributeKey = keyof typeof icons;
export const bonusKeys = Object.keys(icons) as AttributeKey[];

/** A bonus, as lists show it. */
export interface AttributeEntry {
  id: number;
  icon: string;
  name: string;
  val: number;
  /** "%" or nothing. */
  bfh: string;
  words: AttributeKey;
}
/** A row of any table that has columns with bonuses. */
export type BonusRow = { readonly [Key in AttributeKey]?: number };

interface Sum {
  arrAll: [raw: AttributeEntry[], merged: AttributeEntry[], firsts: AttributeEntry[]];
  showArr: AttributeEntry[];
}

/** What rows of the tables add to the attributes of heroes and of the player's own figure. */
export class AttributeService {
  isPercent(key: string): boolean {
    return Object.hasOwn(icons, key) && getPercenByName(key);
  }
  getShowArrByConfig(row: BonusRow): AttributeEntry[] {
    return bonusKeys.filter((key) => row[key]).map((key) => entryOf(key, row[key]!, this.isPercent(key)));
  }
  /** Adds up rows, or with `isReady` entries, of which the first of each bonus gets the sum. 0.1 and 0.2 give 0.3. */
  getAllAtt(list: readonly AttributeEntry[], isReady: true): Sum;
  getAllAtt(list: readonly BonusRow[], isReady?: false): Sum;
  getAllAtt(list: readonly (AttributeEntry | BonusRow)[], isReady = false): Sum {
    const raw = isReady ? [] : (list as BonusRow[]).flatMap((row) => this.getShowArrByConfig(row));
    const merged = new Map<string, AttributeEntry>();
    for (const entry of isReady ? (list as AttributeEntry[]) : raw) {
      const same = merged.get(entry.id + entry.bfh);
      if (same) same.val = Number((same.val + entry.val).toFixed(4));
      else merged.set(entry.id + entry.bfh, entry);
    }
    const firsts = [...merged.values()];
    return { arrAll: [raw, firsts, [...firsts]], showArr: [...firsts] };
  }
}
register('AttributeService', AttributeService);

function entryOf(key: AttributeKey, val: number, isPercent: boolean): AttributeEntry {
  const index = bonusKeys.indexOf(key);
  return {
    id: index + 1,
    icon: `PublicImage/attIcon/img_icon_${icons[key]}.png`,
    name: T.LEADINGROLE_10[index] ?? '',
    val,
    bfh: isPercent ? '%' : '',
    words: key,
  };
}
