import { TxtContents as T } from '../../core/texts.ts';
import { family } from '../../engine/family.ts';
import type { Image } from '../../engine/Image.ts';
import type { Label } from '../../engine/Label.ts';
import type { Node } from '../../engine/Node.ts';
import { onTap } from '../../ui/tools/onTap.ts';
import type { HeadUi } from '../player/HeadUi.ts';

/**
 * The seats of a knockout between 2, 4 or 8: first the entrants in their order, then the winner of each match. Of 4
 * entrants, seat 5 has the winner of 1 and 2, seat 6 that of 3 and 4, and seat 7 the winner of these two.
 */
export type Seats<Holder> = readonly (Holder | undefined)[];

/** What every holder of a seat has. The id tells which seats hold the same player. */
interface Held {
  id: number | string;
}

export interface Match<Holder> {
  one?: Holder | undefined;
  other?: Holder | undefined;
  winner?: Holder | undefined;
}

/** The matches in the order of their winners' seats. */
export function matchesIn<Holder>(seats: Seats<Holder>): Match<Holder>[] {
  const entrants = (seats.length + 1) / 2;
  return Array.from({ length: entrants - 1 }, (_, i) => ({
    one: seats[2 * i],
    other: seats[2 * i + 1],
    winner: seats[entrants + i],
  }));
}

export const isLost = <Holder extends Held>({ winner }: Match<Holder>, holder: Holder | undefined): boolean =>
  winner !== undefined && holder !== undefined && holder.id !== winner.id;

/** Whether both sides of a match that is decided are known. */
export const canReplay = ({ one, other, winner }: Match<unknown>): boolean => Boolean(one && other && winner);

export interface BracketNodes {
  name1: Label;
  /** The seal over a player who is out. */
  lost1: Image;
  /** Lights up if the player has gone on to the next round. */
  line1: Node;
  replay1: Node;
}

export interface SeatHolder extends Held {
  name: string;
  /** The path of his head. */
  head?: string;
  frameId?: number;
}

const GROUND = { taken: 'PublicImage/img_head_bg.png', vacant: 'PublicImage/img_wenHao.png' } as const;

/** The head of a contestant. One without a name isn't known yet. */
export function showContestant(node: HeadUi, { name, head = '', frameId = 0 }: Partial<SeatHolder> = {}): void {
  // No ground behind a head: its corners would show around the round frame.
  const ground = head ? '' : GROUND[name ? 'taken' : 'vacant'];
  node.initHead(head, frameId, undefined, undefined, undefined, ground);
}

/**
 * Draws a `bracket`. `replay` is called with a match whose button was tapped.
 *
 *     showBracket(this.bracket, seats, (match) => service().replay(match));
 */
export function showBracket<Holder extends SeatHolder>(
  nodes: BracketNodes & { head1?: HeadUi },
  seats: Seats<Holder>,
  replay?: (match: Required<Match<Holder>>) => void,
): void {
  const matches = matchesIn(seats);
  const heads = nodes.head1 ? family(nodes as { head1: HeadUi }, 'head') : [];
  const [names, seals, lines] = [family(nodes, 'name'), family(nodes, 'lost'), family(nodes, 'line')];
  for (const [i, holder] of seats.entries()) {
    const match = matches[Math.floor(i / 2)];
    const isOut = match !== undefined && isLost(match, holder);
    if (heads[i]) {
      showContestant(heads[i], holder);
      heads[i].alpha = isOut ? 0.6 : 1;
    }
    names[i]!.text = holder?.name ?? T.XUWEIYIDAI;
    seals[i]!.visible = isOut;
    if (lines[i]) lines[i].visible = Boolean(holder && match?.winner) && !isOut;
  }
  for (const [i, button] of family(nodes, 'replay').entries()) {
    const match = matches[i]!;
    button.visible = replay !== undefined && canReplay(match);
    onTap(button, () => replay?.(match as Required<Match<Holder>>));
  }
}
