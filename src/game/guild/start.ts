/*
 * Connects the guild to the rest of the game when the module is loaded. It routes server pushes
 * and login data to the guild's services, registers the guild as a place of the city and five
 * places within it, and offers two shops and two groups of affairs. What it registers are mostly
 * functions, so membership, red dots and services are looked up when they are needed and not
 * during loading.
 */
import { MsgCMD } from '../../core/events.ts';
import { getInstance, makeView } from '../../core/registry.ts';
import { TxtContents as T } from '../../core/texts.ts';
import { takeLogin, takePush } from '../../login/loginPushes.ts';
import { goTo, isWaitingAt, leadTo } from '../city/places.ts';
import { offerShop, shopGroup } from '../shop/hub/shops.ts';
import { affairType, offerAffair } from '../task/assistant/affairs.ts';
import { guildAffairs, guildBuilds } from './affairs/assistant.ts';
import { isMember } from './hall/membership.ts';
import { enterGuildPlace, isAnyWaitingInGuild } from './hall/places.ts';
import { guildShops } from './shops.ts';

/**
 * Looks the service up at each call, so that loading this module doesn't need it yet.
 */
const hall = () => getInstance('GuildHallService');
const affairs = () => getInstance('GuildAffairService');

takePush(1000238, 'GuildHallService', 'guildCame');
takePush(1000301, 'GuildHallService', 'memberCall');
takePush(1000295, 'GuildHallService', 'getBuildMsgCall');
takePush(1000296, 'GuildHallService', 'applyCall');
takePush(888981, 'GuildHallService', 'handleKick');
takePush(888982, 'GuildHallService', 'exitGuild');

takePush(1000294, 'GuildAffairService');
// The level and experience of the affairs come with the user's login data and are written straight
// into the service.
takeLogin((user) => {
  affairs().affair_exp = user.associationAffairExp;
  affairs().affair_lv = user.associationAffairLv;
});

// Membership is checked at the moment of opening: a member gets the guild itself, anyone else the
// list of guilds.
leadTo(
  'guild',
  () => getInstance('ViewControl').addPanel(isMember() ? 'GuildkControl' : 'GuildListControl'),
  isAnyWaitingInGuild,
);

enterGuildPlace('hall', {
  open: () => getInstance('ViewControl').addPanel('GuildHallControl'),
  // One of the two is enough, and the second is asked only when the first is false.
  hasRed: () => hall().getGuildRed() || hall().getGuanliRed(),
  events: [MsgCMD.GUILD_MSGALL, MsgCMD.GUILD_BUILDALL_MSG, MsgCMD.GUILD_APPLY],
});
enterGuildPlace('affairs', {
  open: () => getInstance('ViewControl').addPanel('GuildAffairControl'),
  hasRed: () => affairs().getRed(),
  events: [MsgCMD.GUILD_AFFAIR_GET_MSG, MsgCMD.GUILD_AFFAIR_START],
});
// Opens as a small panel and, unlike the other four places, has neither a red dot nor events.
enterGuildPlace('ranking', { open: () => getInstance('ViewControl').addSmallPanel(makeView('GuildRank')) });
// The dojo has no panel of its own here: both its opening and its red dot are passed on to the
// place `sectTournament`.
enterGuildPlace('dojo', {
  open: () => goTo('sectTournament'),
  hasRed: () => isWaitingAt('sectTournament'),
  events: [MsgCMD.GUILD_BATTLE_RED],
});
enterGuildPlace('shop', {
  open: () => getInstance('ViewControl').addPanel('GuildBattleShopControl'),
  // The name that opens the panel also finds the registered instance that answers for the red dot.
  hasRed: () => getInstance('GuildBattleShopControl').redHandler(),
  events: [MsgCMD.SHOP_BUY_SUCCESS, MsgCMD.RUSH_PROP_RED],
});

offerShop({
  type: shopGroup.guild,
  id: guildShops.contribution,
  name: T.ZHENBAOGE,
  currency: '18:1:1',
  // A function, because the player can join or leave a guild after this offer has been made.
  isFor: () => isMember(),
  keeper: () => getInstance('GuildShopService'),
  redrawOn: [MsgCMD.LEAD_REALM_MSG],
});
offerShop({
  type: shopGroup.guild,
  id: guildShops.battle,
  name: T.GONGHUISHANGDIAN,
  currency: '13:1:1',
  isFor: () => isMember(),
  keeper: () => getInstance('FactionService'),
  assistant: 14,
});

offerAffair(affairType.guildAffairs, guildAffairs);
offerAffair(affairType.guildHall, guildBuilds);
