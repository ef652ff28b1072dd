import { ParseData } from '../../core/parse.ts';
import { getInstance } from '../../core/registry.ts';
import { Table } from '../../core/Table.ts';
import type { PriceTier } from '../common/orders.ts';

export const VIP_EXP_PER_PRICE = 10;

/** The experience that a tier names, or else what its price is worth. */
const vipExpOf = ({ vipExp, price }: PriceTier): number => ParseData(vipExp)[0]?.[2] ?? price * VIP_EXP_PER_PRICE;

/** The server tells VIP level and experience only at login; from then on each paid order adds to them. */
export function addVipExp(tier: PriceTier): void {
  const player = getInstance('UserDataModel');
  player.vipExp += vipExpOf(tier);
  const reached = Table.getAll('vipConfig').filter(({ exp }) => exp <= player.vipExp);
  player.vip = Math.max(player.vip, ...reached.map(({ lv }) => lv));
  player.vipLv = player.vip;
}
