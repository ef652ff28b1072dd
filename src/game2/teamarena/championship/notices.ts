/** What several screens of the championship show. */

import { getInstance, getInstance2 } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { time as formatTime } from '../../../core/timeFormats.ts';
import type { Label } from '../../../engine/Label.ts';
import type { Node } from '../../../engine/Node.ts';
import type { ArenaEmenyInfo1 } from '../../../game/arena/rival/ArenaEmenyInfo1.ts';
import { countdown } from '../../../game/common/countdown.ts';
import { powerWords } from '../../../game/common/powerWords.ts';
import { nameWithServer } from '../../../game/common/rankRow.ts';
import type { HeadUi } from '../../../game/player/HeadUi.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import type { Contender } from './contenders.ts';
import { ENTRANTS } from './ZhengBaService.ts';

const season = () => getInstance2('ZhengBaService');

export interface ClosedNodes {
  box: Node;
  words: Label;
  timeBox: Node;
  time: Label;
  rule: Label;
}

/** Fills a scene's `closedNotice` with words, or with the time until the championship starts. */
export function showClosed({ box, words, timeBox, time, rule }: ClosedNodes, text: string | undefined): void {
  // `undefined` and the empty string differ: the first hides the notice, while the second shows it
  // and leaves the choice of content to the lines below.
  box.visible = text !== undefined;
  const isAhead = season().timeToStart > 0 && text === '';
  // Given words win. With none, a negative `seasonTime` means that the championship is over, and
  // any other value that it isn't open yet.
  words.text = text || (season().seasonTime < 0 ? T.BENSAIJIYIJIESHU : T.BENSAIJIJIESUO);
  words.visible = !isAhead;
  timeBox.visible = isAhead;
  rule.text = fillIn(T.ZHENGBA_ENTRY, [ENTRANTS]);
  // Takes a function, not a number, so that the time left is read afresh while the notice stays
  // open.
  countdown(time, () => season().timeToStart, { format: formatTime });
}

/** For `showDuelists`. */
export const duelistOf = (player: ArenaEmenyInfo1 | undefined, detail = '') =>
  player && {
    name: nameWithServer({ serverId: player.server_id, name: player.pet_name }),
    sexId: player.sex_id,
    fashion: player.fashion,
    mount: player.mount,
    mountHxStage: player.mountHxStage,
    mountSkinId: player.mountSkinId,
    detail: detail || fillIn(T.PLAYER_LEVEL, [player.user_level]),
    power: player.fight_num,
  };

/**
 * The names are built from a side and an ending, as in `leftHead`, because `showCandidates` puts
 * them together in its loop. A renamed field must change on both sides and there.
 */
export interface CandidatesNodes {
  leftHead: HeadUi;
  rightHead: HeadUi;
  leftName: Label;
  rightName: Label;
  leftPower: Label;
  rightPower: Label;
}
/**
 * Just what the heads and labels show. A `Contender` from a push fits as it is, and the pop-up for
 * placing a bet builds the same shape from a player record.
 */
type Face = Pick<Contender, 'name' | 'sexId' | 'fashion' | 'frameId' | 'userLv' | 'fightNum'>;

/** Fills a scene's `candidates`, the two players on whom bets are taken. */
export function showCandidates(nodes: CandidatesNodes, players: Readonly<Record<'left' | 'right', Face>>): void {
  for (const side of ['left', 'right'] as const) {
    const { name, sexId, fashion, frameId, userLv, fightNum } = players[side];
    nodes[`${side}Head`].initHead(getInstance('LeadActorService').getHeadImage(fashion, sexId), frameId);
    nodes[`${side}Name`].text = name;
    nodes[`${side}Power`].text = fillIn(T.ZHENGBA_POWER, [userLv, powerWords(fightNum)]);
  }
}
