/*
 * Hands its base panel all the fight rules as one text, with an empty line between one rule and
 * the next.
 */
import { registerView } from '../../../core/registry.ts';
import { TxtContents } from '../../../core/texts.ts';
import { PublicExplainPanel } from '../../bag/icon/PublicExplainPanel.ts';

/** The rules of a battle. */
export class FightExplain extends PublicExplainPanel {
  constructor() {
    super(TxtContents.FIGHT_RULES.join('\n\n'));
  }
}
registerView('FightExplain', FightExplain);
