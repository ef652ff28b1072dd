/*
 * Connects the lead to the rest of the game when it is loaded: pushes and login data reach its
 * services, its panels become tabs and destinations, and its bonuses enter the sums for the lead
 * and for power. What is registered are names and functions, so a service is looked up when it is
 * needed and the sums read its state at that time.
 */
import { getInstance } from '../../core/registry.ts';
import { takeLogin, takePush } from '../../login/loginPushes.ts';
import { offerTabs } from '../../ui/offers.ts';
import { addWay } from '../bag/pack/ways.ts';
import { leadTo } from '../city/places.ts';
import { meaningOf, TaskDataMsg } from '../common/conditions.ts';
import { sharePower } from '../hero/power/shares.ts';
import { followTaskFeed, readTaskState } from '../task/feed.ts';
import { leadPartOf, shareWithLead } from './bonuses.ts';
import { leadWay } from './features.ts';

takePush(1000229, 'LeadingTitleService');
takePush(1000290, 'LeadRealmService');
takePush(1000292, 'LeadingRoleService');
takePush(1000312, 'FashionService');
takeLogin((user) => {
  const lead = getInstance('LeadActorService');
  // A realm of 0 or none counts as the first, so the level is never set below 1 by missing data.
  getInstance('LeadRealmService').setRealmLv(user.userRealm || 1);
  lead.title_id = user.dressTitle;
  lead.msgCall(user, true);
});

offerTabs(
  'lead',
  { control: 'LeadActorControl', btn: 'Lead/lead_tab1' },
  { control: 'LeadingRoleService', btn: 'Lead/lead_tab2' },
  { control: 'FashionControl', btn: 'Lead/lead_tab3' },
  { control: 'LeadingTitleService', btn: 'Lead/lead_tab4' },
);
leadTo('lead', () => getInstance('ViewControl').addPanel('LeadActorControl'));
addWay(leadWay.realm, () => getInstance('ViewControl').addPanel('LeadRealmControl'));
addWay(leadWay.fashions, () => getInstance('ViewControl').addPanel('FashionControl'));
addWay(leadWay.titles, () => getInstance('ViewControl').addPanel('LeadingTitleService'));
addWay(leadWay.tree, () => getInstance('ViewControl').addPanel('LeadingRoleService'));

readTaskState(TaskDataMsg.STATE_LV, () => getInstance('LeadRealmService').getRealmLv());
// Only conditions whose meaning is 'signal' are passed on to the realm's announcements.
followTaskFeed((condition) => {
  if (meaningOf(condition) === 'signal') getInstance('LeadRealmService').addTaskOverTip(condition);
});

shareWithLead('realm', () => [getInstance('LeadRealmService').getConfig()]);
shareWithLead('fashions', () => [getInstance('FashionService').getFashionAtt()]);
shareWithLead('titles', () => getInstance('LeadingTitleService').getActiveRows().map(leadPartOf));
// The attributes of all practised levels come as one sum, followed by one part for each finished
// talent.
shareWithLead('cultivation', () => {
  const tree = getInstance('LeadingRoleService');
  return [tree.getAllAttributeArr(), ...tree.getOverTalents()].map(leadPartOf);
});
// Each entry names its attribute in words, so { words: 'hp', val: 50 } becomes { hp: 50 } before
// the lead's part is taken.
shareWithLead('frames', () =>
  getInstance('SelfAvaterBorderService')
    .getAttData()
    .map(({ words, val }) => leadPartOf({ [words]: val })),
);

sharePower('titles', () => ({ flat: getInstance('LeadingTitleService').getActiveRows() }));
// Here the talents go as ids beside the flat attributes, unlike the lead's share above, which
// takes them as rows.
sharePower('cultivation', () => {
  const tree = getInstance('LeadingRoleService');
  return { flat: [tree.getAllAttributeArr()], talents: tree.getOverTalents().map(({ id }) => id) };
});
