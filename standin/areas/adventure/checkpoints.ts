import type { Rows } from '../../area.ts';

const PLACES = ['青竹林', '落霞坡', '流云渡', '寒潭洞', '赤焰谷', '望仙台'];
const IN_CHAPTER = 10;
const COUNT = PLACES.length * IN_CHAPTER;

export const rows: Rows = {
  checkpointConfig: Array.from({ length: COUNT }, (_, index) => {
    const [chapter, place] = [Math.floor(index / IN_CHAPTER), (index % IN_CHAPTER) + 1];
    return {
      id: index + 1,
      nextId: index + 1 < COUNT ? index + 2 : -1,
      type: 1,
      lv: 1 + Math.floor(index / 2),
      name: `${PLACES[chapter]}${chapter + 1}-${place}`,
      chapter: `${chapter + 1}:${place}`,
    };
  }),
};
