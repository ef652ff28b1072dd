/*
 * Supplies sample arguments for GuildBossChallengingTip, the same that GuildBossUi passes.
 */
import { TxtContents as T } from '../../../core/texts.ts';
import type { Samples } from '../../../ui/views/samples.ts';

export const samples: Samples = {
  GuildBossChallengingTip: () => ({ title: T.TISHI, msg: T.GUILD_BOSS_TX2 }),
};
