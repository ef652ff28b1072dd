/** Heroes on the 3 × 3 grid of a line-up, as others see them. */
import { Box, HBox } from '../../engine/Box.ts';
import { Image } from '../../engine/Image.ts';
import { registerWidget } from '../../engine/scene.ts';
import { onTap } from '../../ui/tools/onTap.ts';
import { BitmapFontUi } from '../../ui/widgets/BitmapFontUi.ts';
import { FntCMD } from '../../ui/widgets/FntCMD.ts';

declare module '../../engine/scene.ts' {
  interface Widgets {
    TeamGrid: TeamGrid;
  }
}

export interface ShownHero {
  /** 1 to 9, from the front row to the back row. */
  place: number;
  /** The path of his head. */
  icon: string;
  /** 0: not shown. */
  lv: number;
  /** Called when his head is tapped. */
  look?(): void;
}
/** A team's heroes, unless the team is kept secret. */
export type ShownTeam = readonly ShownHero[] | 'hidden';

/** The places in reading order, from the top left. The front rows of both sides face each other. */
const ORDER = { left: [7, 4, 1, 8, 5, 2, 9, 6, 3], right: [1, 4, 7, 2, 5, 8, 3, 6, 9] } as const;
export type Side = keyof typeof ORDER;

const NOBODY = 'ZhengBa/ZhengBaImg17.png';
const SECRET = 'Ldlt/ldlt_21.png';

/** Nine nodes of each kind, in reading order. */
export interface GridNodes {
  icons: readonly Image[];
  levels: readonly HBox[];
  writers: readonly BitmapFontUi[];
}

/** Fills the nodes of a scene that has a grid of its own; all others have a `teamGrid`. */
export function showGrid({ icons, levels, writers }: GridNodes, team: ShownTeam, side: Side): void {
  for (const [i, icon] of icons.entries()) {
    const hero = team === 'hidden' ? undefined : team.findLast(({ place }) => place === ORDER[side][i]);
    icon.skin = hero?.icon ?? (team === 'hidden' ? SECRET : NOBODY);
    icon.mouseEnabled = hero?.look !== undefined;
    onTap(icon, hero?.look);
    writers[i]!.rushFntHBox(levels[i]!, hero?.lv || '', FntCMD.PROP_WHITE, 'top', 'right');
  }
}

const LEVEL = { height: 20, inset: 5 } as const;

/** `this.x_team.show(heroes)`. */
export class TeamGrid extends Box {
  cellSize = 74;
  gap = 3;
  side: Side = 'left';
  #nodes: GridNodes | undefined;

  show(team: ShownTeam): void {
    this.#nodes ??= this.#build();
    showGrid(this.#nodes, team, this.side);
  }

  #build(): GridNodes {
    const { cellSize, gap } = this;
    const cells = ORDER.left.map((_, i) => {
      const [x, y] = [(i % 3) * (cellSize + gap), Math.floor(i / 3) * (cellSize + gap)];
      const icon = this.addChild(new Image()).size(cellSize, cellSize).pos(x, y);
      const level = this.addChild(new HBox()).pos(x + LEVEL.inset, y + LEVEL.inset);
      // The digits are drawn for heads of 94.
      level.scale = cellSize / 94;
      level.size((cellSize - 2 * LEVEL.inset) / level.scaleX, LEVEL.height);
      level.mouseEnabled = false;
      return { icon, level, writer: level.addChild(new BitmapFontUi()) };
    });
    return {
      icons: cells.map((it) => it.icon),
      levels: cells.map((it) => it.level),
      writers: cells.map((it) => it.writer),
    };
  }
}
registerWidget('TeamGrid', TeamGrid);
