/*
 * Connects enlightenment to the game: login data fills its service, the lead's tabs offer its
 * screen, and its attributes are shared with the lead.
 */
import { getInstance2 } from '../../../core/registry.ts';
import { shareWithLead } from '../../../game/lead/bonuses.ts';
import { takeLogin } from '../../../login/loginPushes.ts';
import { offerTabs } from '../../../ui/offers.ts';

takeLogin((user) => getInstance2('WuDaoService').getMsgCall(user));
offerTabs('lead', { control: 'WuDaoService', btn: 'Lead/lead_tab5', place: 1 });
shareWithLead('enlightenment', () => [getInstance2('WuDaoService').getWuDaoPowerInfo()]);
