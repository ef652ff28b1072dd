/*
 * Connects chat, friends, mail, notices and open awards to the rest of the game. Places and the
 * assistant receive callbacks that look up their service only when called. Login hooks start the
 * services' first requests, and numbered pushes name the service that takes later news.
 */
import { MsgCMD } from '../../core/events.ts';
import { Message } from '../../core/Message.ts';
import { getInstance } from '../../core/registry.ts';
import { takeLogin, takePush } from '../../login/loginPushes.ts';
import { addWay } from '../bag/pack/ways.ts';
import { leadTo } from '../city/places.ts';
import { affairType, offerAffair } from '../task/assistant/affairs.ts';
import { mailTab } from './mail/MailInfo.ts';

leadTo(
  'chat',
  () => getInstance('ViewControl').addPanel('ChatControl'),
  () => getInstance('ChatService').hasRed(),
);
leadTo(
  'friends',
  () => getInstance('FriendService').open(),
  () => getInstance('FriendService').redHandler(),
);
leadTo(
  'mail',
  () => getInstance('MailService').addNoticePanel(),
  () => getInstance('MailService').getRedType(mailTab.all),
);
addWay(207, () => getInstance('ChatService').openForTask());

takeLogin(() => getInstance('ChatService').init());
takeLogin(() => getInstance('ServerNoticeService').getMsg());
// This push carries a single notice, which is added to the list that `getMsg` fetched. A running
// notice is stored by its `configId` instead, so a repeated id replaces the earlier one.
takePush(200201, 'ServerNoticeService', 'newChatNotice');
takePush(200202, 'ServerNoticeService', 'newRunningNotice');

takePush(200300, 'FriendService');
takePush(200301, 'FriendService', 'friendAdded');
takePush(200302, 'FriendService', 'friendLeft');
takePush(200303, 'FriendService', 'applicationCame');
takePush(200304, 'FriendService', 'applicationRefused');
takePush(200305, 'FriendService', 'loveCame');

takeLogin((_user, login) => getInstance('OpenAwardService').getMsgCall(login));
Message.add(MsgCMD.FEATURE_OPENED, { recvMsg: () => getInstance('OpenAwardService').addOpenMail() });
takePush(1000245, 'MailService');
takePush(1100131, 'MailService', 'mailNewSocket');
takePush(200200, 'MailService', 'newNotice');

// A true `giveRed` becomes 1 step and a false one 0. `offerAffair` throws when a type is offered
// twice, so this may run only once.
offerAffair(affairType.love, {
  steps: () => Number(getInstance('FriendService').love.giveRed()),
  step: () => getInstance('FriendService').love.giveAndGetLove(false),
});
