/*
 * Connects support to the game: the login data sets its level, two view ids open its views, and
 * the level's hp, atk and def count towards power as flat values.
 */
import { getInstance2 } from '../../../core/registry.ts';
import { sharePower } from '../../../game/hero/power/shares.ts';
import { takeLogin } from '../../../login/loginPushes.ts';
import { addViewMsg, ViewCMD } from '../../../ui/viewIds.ts';
import { HeroSupportPanel, HeroSupportTipView } from './views.ts';

const support = () => getInstance2('HeroSupportService');

takeLogin((user) => support().supportGetMsgCall(user));
addViewMsg(ViewCMD.HEROSUPPORTPANEL, HeroSupportPanel);
addViewMsg(ViewCMD.HEROSUPPORTTIPPANEL, HeroSupportTipView);
sharePower('support', () => ({ flat: [support().supportGetAtt()] }));
