import type { LeadBonus } from '../bonuses.ts';

/** The values of attributes in two columns, one on each line. Their names are in `LEAD_ATT1` and `LEAD_ATT2`. */
export interface AttributeColumns {
  att1: string;
  att2: string;
}

const whole = (value = 0): number => Math.floor(value);
const percent = (value = 0): string => `${whole(value)}%`;

export const columnsOf = (it: LeadBonus): AttributeColumns => ({
  att1: [whole(it.hp), whole(it.sp), percent(it.talismanCrit), percent(it.talismanEffectHit)].join('\n'),
  att2: [whole(it.atk), percent(it.talismanDamage), percent(it.talismanCritiDamage)].join('\n'),
});
