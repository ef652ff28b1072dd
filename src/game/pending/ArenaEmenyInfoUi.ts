/*
 * Registers a panel that takes another player's record, wrapped in `ArenaEmenyInfo1`, and destroys
 * itself in its open handler.
 */
import { registerView } from '../../core/registry.ts';
import type { RankTargetUserInfo } from '../../schema/types.ts';
import { BaseSmallPanel } from '../../ui/views/BaseSmallPanel.ts';

declare module '../../core/registry.ts' {
  interface Views {
    ArenaEmenyInfoUi: typeof ArenaEmenyInfoUi;
  }
}

/** Another player in full. */
export class ArenaEmenyInfo1 {
  readonly card: RankTargetUserInfo;

  constructor(card: RankTargetUserInfo) {
    this.card = card;
  }
}

/** Another player with his line-up. */
export class ArenaEmenyInfoUi extends BaseSmallPanel {
  constructor(player: ArenaEmenyInfo1) {
    super('', player);
  }
  override openHandler(): void {
    // Nothing is filled in before this, so the panel goes at once and doesn't stay open empty.
    this.destroy();
  }
}
registerView('ArenaEmenyInfoUi', ArenaEmenyInfoUi);
