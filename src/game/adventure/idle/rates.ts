/** The income for each minute, as the player reads it. */
import { digitalConversion } from '../../../core/numberFormats.ts';
import { getInstance } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Image } from '../../../engine/Image.ts';
import type { Label } from '../../../engine/Label.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { itemType } from '../../bag/items/itemType.ts';
import { PropParsingTools } from '../../bag/items/PropParsingTools.ts';
import { currency } from '../../city/places.ts';
import { vipBonus } from './income.ts';

export interface Rate {
  name: string;
  icon: string;
  perMinute: number;
  isExp: boolean;
}

/** A VIP gets more experience and copper. */
function ratesOf(income: string | undefined): Rate[] {
  return PropParsingTools.PropParsing(income).map(({ id, type, num, name, smallIcon, icon }) => {
    const isExp = type === itemType.exp;
    const isRaised = isExp || (type === itemType.currency && id === currency.copper);
    const percent = 100 + (isRaised ? vipBonus('percent') : 0);
    return { name, icon: smallIcon || icon, perMinute: Math.floor((num * percent) / 100), isExp };
  });
}

export const currentRates = (): Rate[] => ratesOf(getInstance('AdService').getIdleConfig()?.idleAward);

/** Fills the places that a scene has for the current rates. */
export function showRates(icons: readonly Image[], labels: readonly Label[]): void {
  const rates = currentRates();
  for (const [i, icon] of icons.entries()) icon.skin = rates[i]?.icon ?? '';
  for (const [i, label] of labels.entries()) {
    const rate = rates[i];
    label.text = rate ? fillIn(T.AD_PER_MINUTE, [digitalConversion(rate.perMinute)]) : '';
  }
}

/** "铜币 +4/分" for the first two things of which there is more now; empty when there is none. */
export function risenIncome(before: string, now: string | undefined): string {
  const old = ratesOf(before);
  return ratesOf(now)
    .map(({ name, perMinute }) => ({ name, by: perMinute - (old.find((it) => it.name === name)?.perMinute ?? 0) }))
    .filter(({ by }) => by > 0)
    .slice(0, 2)
    .map(({ name, by }) => name + fillIn(T.AD_PER_MINUTE, [by]))
    .join(' ');
}

export function showVipBonus(percent: Label, source: Label): void {
  percent.text = `+${vipBonus('percent')}%`;
  source.text = `(VIP${getInstance('UserDataModel').vip}${T.JIACHENG})`;
}

/** What the tip button beside the rates explains. */
export const idleRules = (): string => [T.ADVENTURE0, T.ADVENTURE1, T.ADVENTURE2].join('\n');
