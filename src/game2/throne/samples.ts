import type { Samples } from '../../ui/views/samples.ts';

export const samples: Samples = {
  TPCaiRecordPanel: () => 'bets',
  TPRecordDetailPanel: () => ({ left: undefined, right: undefined, fights: [{ fight: 1, winUserId: 0 }] }),
};
