import type { Image } from '../../engine/Image.ts';
import type { Label } from '../../engine/Label.ts';
import type { Node } from '../../engine/Node.ts';
import { onTap } from '../../ui/tools/onTap.ts';
import { powerWords } from './powerWords.ts';
import type { ShownTeam, Side } from './TeamGrid.ts';

/** A `TeamGrid`, or what fills a scene's own grid with `showGrid`. */
interface Grid {
  show(team: ShownTeam): void;
}

export interface FacingTeamsNodes {
  leftGrid: Grid;
  rightGrid: Grid;
  leftPower: Label;
  rightPower: Label;
  leftMark: Image;
  rightMark: Image;
  replay: Node;
}

export interface FacingTeam {
  heroes: ShownTeam;
  power?: number;
  /** In place of the power, such as why nobody is there. */
  words?: string;
}

/** One fight between two teams: before it, or as it was. */
export interface FacingTeams {
  left: FacingTeam;
  right: FacingTeam;
  /** Left out: nobody has won. */
  winner?: Side | undefined;
  replay?: (() => void) | undefined;
}

/** The seals of who has won and who has lost. */
export const MARK = { won: 'Arena/img_arena_23.png', lost: 'Arena/img_arena_22.png' } as const;

/**
 * Fills the `facingTeams` of a scene.
 *
 *     showFacingTeams(this.teams, {
 *       left: shownTeam(record.userTroop),
 *       right: { heroes: 'hidden', words },
 *       winner: winnerSide(winUserId, leftId, rightId),
 *       replay,
 *     });
 */
export function showFacingTeams(nodes: FacingTeamsNodes, { left, right, winner, replay }: FacingTeams): void {
  for (const [side, { heroes, power, words }] of [['left', left] as const, ['right', right] as const]) {
    nodes[`${side}Grid`].show(heroes);
    nodes[`${side}Power`].text = words ?? (power === undefined ? '' : powerWords(power));
    nodes[`${side}Mark`].visible = winner !== undefined;
    nodes[`${side}Mark`].skin = MARK[winner === side ? 'won' : 'lost'];
  }
  nodes.replay.visible = replay !== undefined;
  onTap(nodes.replay, replay);
}

/** Who has won, where a record names the winner by his user id; 0 or nobody's: it isn't decided. */
export function winnerSide(winUserId: number, leftUserId: number, rightUserId: number): Side | undefined {
  if (!winUserId) return undefined;
  if (winUserId === leftUserId) return 'left';
  return winUserId === rightUserId ? 'right' : undefined;
}
