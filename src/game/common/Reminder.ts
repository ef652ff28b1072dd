import type { Label } from '../../engine/Label.ts';
import type { Node } from '../../engine/Node.ts';
import { BaseSmallPanel } from '../../ui/views/BaseSmallPanel.ts';
import type { AwardStrip } from './AwardStrip.ts';
import type { Switch } from './Question.ts';
import type { SceneWith } from './scenesWith.ts';

export interface ReminderNodes {
  awards: AwardStrip;
  go: Node;
  tickBox: Node;
  tick: Node;
  tickWords: Label;
}

export interface Reminding {
  /** What the feature gives; "" shows no award. */
  award: string;
  /** Where the feature keeps whether the player wants no more reminders today. */
  notToday: Switch;
  /** Runs once the pop-up is gone. */
  go(): void;
}

/**
 * Tells of something that has begun, on any scene that is made with `reminder`. Open it with `addInTurn`.
 *
 *     super('ZhengBa/ZhengBaStarTip', { award, notToday: { get, set }, go });
 */
export class Reminder extends BaseSmallPanel {
  declare readonly reminder: ReminderNodes;

  constructor(scene: SceneWith<{ reminder: ReminderNodes }>, { award, notToday, go }: Reminding) {
    super(scene, undefined);
    const { awards, tickBox, tick, go: button } = this.reminder;
    awards.show(award);
    tick.visible = notToday.get();
    tickBox.on('tap', () => {
      notToday.set(!notToday.get());
      tick.visible = notToday.get();
    });
    button.on('tap', () => {
      this.cost();
      go();
    });
  }
}
