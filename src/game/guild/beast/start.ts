/*
 * Connects the guild beasts to the rest of the game: their place in the guild with its red dot,
 * the server's pushes, the player's power and finished orders. Everything leads to
 * GuildDogzService, which is looked up only when a callback runs.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance } from '../../../core/registry.ts';
import { takePush } from '../../../login/loginPushes.ts';
import { OrderType, onOrderDone } from '../../common/orders.ts';
import { sharePower } from '../../hero/power/shares.ts';
import { isMember } from '../hall/membership.ts';
import { enterGuildPlace } from '../hall/places.ts';

const beasts = () => getInstance('GuildDogzService');

enterGuildPlace('beasts', {
  open: () => getInstance('ViewControl').addPanel('GuildDogzControl'),
  hasRed: () => beasts().allRed(),
  events: [MsgCMD.GUILDDOGZ_MSG, MsgCMD.GUILDDOGZ_UNLOCK, MsgCMD.GUILDDOGZ_EAT, MsgCMD.GUILDDOGZ_EAT_SELF],
});

takePush(888988, 'GuildDogzService', 'pushCall');

// The service keeps the beasts of a guild that the player has left.
sharePower('guild', () => (isMember() ? { flat: [beasts().getBonus()] } : undefined));

// Beasts bought for money arrive this way, without an unlock request.
onOrderDone(OrderType.guildBeast, ({ id }) => beasts().buyOkHandler(id));
