import { getInstance } from '../../core/registry.ts';
import type { Samples } from '../../ui/views/samples.ts';

/** What the pop-ups are opened with in tests. */
export const samples: Samples = {
  ChatDuty: () => ({ x: 200, y: 400, player: { userId: 200_003, serverId: 1, name: '小满' } }),
  FriendDeleteTip: () => getInstance('FriendService').getFriendArr()[0]!,
  MailContent: () => getInstance('MailService').getMailData(0)[0]!,
  MailView: () => 3,
};
