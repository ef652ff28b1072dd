import { Table } from '../../core/Table.ts';

const vipExpOf = (topUpId: number): string => Table.get('topUpConfig', topUpId)?.vipExp ?? '';
const joined = (...awards: string[]): string => awards.filter((it) => it.includes(':')).join('#');

/** The award of a purchase for money, with the VIP experience that its price brings. */
export const withVipExp = (award: string, topUpId: number): string => joined(award, vipExpOf(topUpId));
/** Like `withVipExp`, but with the VIP experience in front. */
export const vipExpFirst = (award: string, topUpId: number): string => joined(vipExpOf(topUpId), award);
