import { TweenManager } from '../../../core/TweenManager.ts';
import { FrameAnimation } from '../../../engine/FrameAnimation.ts';
import type { Image } from '../../../engine/Image.ts';
import type { Node } from '../../../engine/Node.ts';
import { RACES, raceSign } from './kinds.ts';

const GATES = ['feng', 'shan', 'shui', 'riyue'].map((name) => `recruitRace/${name}.json`);
const GATE = { size: 240, small: 0.46 } as const;
const FLY_MS = 300;

interface RaceNodes {
  /** The signs of the races, and the places of the gates behind them. */
  signs: readonly Image[];
  gates: readonly Node[];
  /** Where the chosen race's gate stands, in the same box as the others. */
  centre: Node;
  chosenSign: Image;
}

/** Four gates, of which the tapped one flies to the centre. */
export class RaceChoice {
  /** The race; 0 until one is chosen. */
  chosen = 0;
  readonly #nodes: RaceNodes;
  readonly #gates: readonly FrameAnimation[];
  readonly #centre: FrameAnimation;
  #isFlying = false;

  constructor(nodes: RaceNodes, onChange: () => void) {
    this.#nodes = nodes;
    this.#gates = nodes.gates.map((place, i) => addGate(place, GATES[i]!, GATE.small));
    this.#centre = addGate(nodes.centre, GATES[2]!, 1);
    for (const [i, race] of RACES.entries()) nodes.signs[i]?.on('tap', () => this.#choose(race, onChange));
  }

  #choose(race: number, onChange: () => void): void {
    const [gate, { centre, gates }] = [this.#gates[race - 1]!, this.#nodes];
    if (this.#isFlying || race === this.chosen) return;
    const from = gates[race - 1]!;
    this.#isFlying = true;
    this.chosen = race;
    this.#centre.visible = false;
    this.#centre.load(GATES[race - 1]!);
    TweenManager.get<Node>(gate)
      .to({ x: centre.x - from.x, y: centre.y - from.y, scale: 0 }, FLY_MS)
      .call(() => {
        this.#arrive();
        onChange();
      });
  }
  /** Ends the flight of a gate at once, for when the view closes. */
  settle(): void {
    if (this.#isFlying) this.#arrive();
  }
  #arrive(): void {
    const { signs, chosenSign } = this.#nodes;
    this.#isFlying = false;
    this.#centre.visible = true;
    this.#centre.play();
    chosenSign.skin = raceSign(this.chosen);
    for (const [i, gate] of this.#gates.entries()) {
      const isChosen = RACES[i] === this.chosen;
      Object.assign(gate, { x: 0, y: 0, scale: GATE.small, visible: !isChosen });
      signs[i]!.getChildAt(0)!.visible = isChosen;
    }
  }
}

function addGate(place: Node, atlas: string, scale: number): FrameAnimation {
  const gate = place.addChild(new FrameAnimation(atlas));
  Object.assign(gate, { pivotX: GATE.size / 2, pivotY: GATE.size / 2, scale, mouseEnabled: false });
  gate.play();
  return gate;
}
