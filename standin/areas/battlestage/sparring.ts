/** Teams that show much of what a fight can look like, for tours and measurements. Ours loses only to the boss. */
import type { Rows } from '../../area.ts';
import { npcTeam } from '../battle/foes.ts';

const ours = npcTeam({ firstId: 990_001, lv: 40, heroIds: [206, 106, 205, 102, 302], strength: 1.6 });
const theirs = npcTeam({ firstId: 990_011, lv: 40, heroIds: [301, 404, 303, 504, 304] });
const band = npcTeam({ firstId: 990_021, lv: 60, heroIds: [503, 506, 502], strength: 4, boss: '演武场主' });

/** As npcId:position pairs. */
export const sparring = { ours: ours.npc, theirs: theirs.npc, withBoss: band.npc };

export const rows: Rows = { npcConfig: [...ours.rows, ...theirs.rows, ...band.rows] };
