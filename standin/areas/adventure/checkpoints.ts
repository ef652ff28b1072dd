import type { Rows } from '../../area.ts';
import { npcTeam } from '../battle/foes.ts';

const PLACES = ['青竹林', '落霞坡', '流云渡', '寒潭洞', '赤焰谷', '望仙台'];
const IN_CHAPTER = 10;
const COUNT = PLACES.length * IN_CHAPTER;

/** The bands grow in number and level; a boss ends each chapter. */
const bands = Array.from({ length: COUNT }, (_, index) =>
  npcTeam({
    ...{ firstId: (index + 1) * 10, size: Math.min(2 + Math.floor(index / 3), 5), lv: 1 + index * 2, strength: 0.6 },
    ...((index + 1) % IN_CHAPTER === 0 && { boss: `${PLACES[Math.floor(index / IN_CHAPTER)]}之主` }),
  }),
);

export const rows: Rows = {
  npcConfig: bands.flatMap(({ rows }) => rows),
  checkpointConfig: Array.from({ length: COUNT }, (_, index) => {
    const [chapter, place] = [Math.floor(index / IN_CHAPTER), (index % IN_CHAPTER) + 1];
    return {
      id: index + 1,
      nextId: index + 1 < COUNT ? index + 2 : -1,
      type: 1,
      lv: 1 + Math.floor(index / 2),
      name: `${PLACES[chapter]}${chapter + 1}-${place}`,
      chapter: `${chapter + 1}:${place}`,
      npc: bands[index]!.npc,
    };
  }),
};
