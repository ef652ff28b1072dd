/*
 * Supplies one opening argument for each pop-up, built only when its function is called, so that
 * samples taken from a service reflect the game entered by then.
 */
import { getInstance } from '../../core/registry.ts';
import type { Samples } from '../../ui/views/samples.ts';

const single = { userId: 200_003, serverId: 1, petName: '小满', dressFashion: 1, sexId: 0 };

/** What the pop-ups are opened with in tests. */
export const samples: Samples = {
  ChatDuty: () => ({ x: 200, y: 400, player: { userId: 200_003, serverId: 1, name: '小满' } }),
  // The friend list must not be empty here, or the pop-up would get undefined.
  FriendDeleteTip: () => getInstance('FriendService').getFriendArr()[0]!,
  MailContent: () => getInstance('MailService').getMailData(0)[0]!,
  MailView: () => 3,
  MarriagePanelUi: () => ({ ...single, vipLv: 0, issueTime: 0, text: '征婚选我', awardId: 1, award: '1:1:99' }),
  // The `by` fields describe the second spouse, and `identifying` joins both user ids.
  MarriageRpPanelUi: () => ({
    index: 0,
    info: {
      ...single,
      byUserId: 200_004,
      byServerId: 1,
      byPetName: '听雨',
      byDressFashion: 1,
      bySexId: 1,
      marriedTime: 0,
      award: '2:1:5200',
      count: 5,
      identifying: '200003:200004',
    },
  }),
};
