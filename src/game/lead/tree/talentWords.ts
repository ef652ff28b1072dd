import { getInstance } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import type { LeadingRoleInfo, Talent } from './LeadingRoleInfo.ts';

/** A talent's heading: the tier that has to be completed for it, or for the last talent the whole method. */
export const talentHeading = (method: LeadingRoleInfo, { num }: Talent): string =>
  num === method.topRoleArr.at(-1)?.num
    ? T.TREE_LAST_TALENT
    : fillIn(T.TREE_TIER_TALENT, [getInstance('LeadingRoleService').getStage(num)]);
