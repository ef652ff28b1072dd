/** The steps within a realm: points on its picture, lit up to where the player stands. */
import type { Scenes } from '../../../../generated/scenes/fields.ts';
import { ParseData1 } from '../../../core/parse.ts';
import { getInstance } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { family } from '../../../engine/family.ts';
import type { Point } from '../../../engine/Node.ts';
import { DESIGN } from '../../../ui/views/BaseView.ts';
import { joinPoints } from '../joinPoints.ts';
import type { RealmRow, SubRealmRow } from './LeadRealmService.ts';

type Nodes = Scenes['LeadRealm/LeadRealm'];

const BELOW_PLACE = 60;
const NAME_BESIDE = 40;
const PLATE_BESIDE = 44;
const LINE_EXTRA = 5;
const GAINS = ['hp', 'atk', 'sp'] as const;

/**
 * Turns a place such as '100:200' into the point 100, 260. Without both numbers there is no point,
 * and the callers hide what belongs to it.
 */
function pointOf(step: SubRealmRow | undefined): Point | undefined {
  const [x, y] = ParseData1(step?.place, ':');
  return x === undefined || y === undefined ? undefined : { x, y: y + BELOW_PLACE };
}
/** On which side of a point its name is, towards the nearer edge: 1 is the right, -1 the left. */
const outwards = ({ x }: Point): number => (x > DESIGN.width / 2 ? 1 : -1);

export function showPath(nodes: Nodes, row: RealmRow): void {
  const realm = getInstance('LeadRealmService');
  const steps = realm.getSonConfig();
  const [spots, lights, names] = [family(nodes, 'x_spot'), family(nodes, 'x_point'), family(nodes, 'x_name')];
  // One entry for each spot node, not for each step, so nodes without a step get undefined and are
  // hidden below.
  const points = spots.map((_, i) => pointOf(steps[i]));
  // The number of steps already passed, as location counts from 1. At location 3 it is 2: points 0
  // and 1 are lit and the ring is at point 2.
  const position = row.location - 1;

  for (const [i, point] of points.entries()) {
    const [spot, light, name] = [spots[i]!, lights[i]!, names[i]!];
    for (const it of [spot, light, name]) it.visible = point !== undefined;
    if (!point) continue;
    spot.pos(point.x, point.y);
    // Must come after the loop that sets visible for all three nodes, since it narrows that for
    // the light.
    light.pos(point.x, point.y).visible = i < position;
    name.text = steps[i]?.realmName ?? '';
    // Anchored at the end next to the point, so a long name grows away from it.
    name.anchorX = outwards(point) > 0 ? 0 : 1;
    name.pos(point.x + outwards(point) * NAME_BESIDE, point.y);
  }
  showLines(nodes, points, position);

  // Held to the last point, so that a position past the end still finds a place for the ring.
  const here = points[Math.min(position, points.length - 1)];
  nodes.x_quan.visible = here !== undefined;
  if (here) nodes.x_quan.pos(here.x, here.y);
  showGains(nodes, points.at(-1), row, realm.getConfig(1));
}

function showLines(nodes: Nodes, points: readonly (Point | undefined)[], position: number): void {
  const ways = family(nodes, 'x_way');
  for (const [i, line] of family(nodes, 'x_line').entries()) {
    const [from, to, way] = [points[i], points[i + 1], ways[i]!];
    way.visible = Boolean(from && to);
    line.visible = way.visible && i + 1 < position;
    if (from && to) for (const it of [way, line]) joinPoints(it, from, to, LINE_EXTRA);
  }
}

/** Shows below the last name what the next realm adds. */
function showGains(nodes: Nodes, point: Point | undefined, row: RealmRow, next: RealmRow | null): void {
  nodes.x_nameBg.visible = point !== undefined;
  // In the last realm there is no next row, so the name plate stays while the gains are hidden.
  nodes.x_gainBox.visible = point !== undefined && next !== null;
  if (!point) return;
  nodes.x_nameBg.pos(point.x + outwards(point) * (NAME_BESIDE + PLATE_BESIDE), point.y);
  nodes.x_gainBox.anchorX = outwards(point) > 0 ? 0 : 1;
  nodes.x_gainBox.pos(point.x + outwards(point) * (NAME_BESIDE + PLATE_BESIDE), point.y + 28);
  if (!next) return;
  // Filtering first leaves no gaps: if only atk and sp rise, they take the first two boxes and the
  // third is hidden.
  const gains = GAINS.filter((key) => next[key] > row[key]);
  const [names, values] = [family(nodes, 'x_attName'), family(nodes, 'x_att')];
  for (const [i, box] of family(nodes, 'x_attBox').entries()) {
    const key = gains[i];
    box.visible = key !== undefined;
    if (!key) continue;
    names[i]!.text = T[`LEAD_${key}`];
    values[i]!.text = `+${next[key] - row[key]}`;
  }
}
