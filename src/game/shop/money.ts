import { Table } from '../../core/Table.ts';

/** What a purchase for money brings: its own award, and the VIP experience of its price. */
export const withVipExp = (award: string, topUpId: number): string =>
  [award, Table.get('topUpConfig', topUpId)?.vipExp].filter((it) => it?.includes(':')).join('#');
