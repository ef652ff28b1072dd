import { getInstance } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import type { LeadingRoleInfo, Talent } from './LeadingRoleInfo.ts';

/** The heading that says when a talent comes: with a tier, or if it is the last, with the whole method. */
export const talentHeading = (method: LeadingRoleInfo, { num }: Talent): string =>
  num === method.topRoleArr.at(-1)?.num
    ? T.TREE_LAST_TALENT
    : fillIn(T.TREE_TIER_TALENT, [getInstance('LeadingRoleService').getStage(num)]);
