/*
 * Pairs view names with functions that make their sample data, so the registry is read only when
 * one is called.
 */
import { getInstance, makeView } from '../../core/registry.ts';
import type { Samples } from '../../ui/views/samples.ts';

export const samples: Samples = {
  LeadSkillPanel: () => 1,
  LeveAddTipUi: () => ({ ...getInstance('UserLvConfig').getByLv(14)!, from: 13 }),
  LeadingRoleAttributeAdd: () => makeView('LeadingRoleAttributeAdd'),
  LeadingRoleBuild: () => 2,
  LeadingRoleSmall: () => 4,
};
