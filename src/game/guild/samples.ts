/*
 * Supplies sample arguments for three guild views, as functions, so that the services are asked at
 * the call and not at import.
 */
import { getInstance } from '../../core/registry.ts';
import type { Samples } from '../../ui/views/samples.ts';
import { memberLists } from './hall/GuildMember.ts';

export const samples: Samples = {
  GuildDetails: () => 1,
  GuildMember: () => memberLists.members,
  // Takes the second member, so the list must hold at least two.
  GuildDuty: () => ({ member: getInstance('GuildHallService').MemberArr[1]!, x: 400, y: 500 }),
};
