/** The stories that the guide tells during the first checkpoints. */
import type { Rows } from '../../area.ts';

/**
 * These numbers are the `plotId` of the lines below and also the trigger parameters in the guide's
 * chain, so both sides must take them from here.
 */
export const story = { arrival: 1, firstWin: 2, ambush: 3, helper: 4, farewell: 5 } as const;

const speakers = { 洛水仙: 102, 山魈: 502, 后羿: 105 } as const;

interface Manner {
  shakes?: boolean;
  /** Two answers. Each leads to one of the next two lines, and both of these to the line after them. */
  answers?: readonly [string, string];
}
type Line = readonly [speaker: keyof typeof speakers, words: string, manner?: Manner];

const stories: Record<number, readonly Line[]> = {
  [story.arrival]: [
    ['洛水仙', '你终于来了！我是洛水仙，在这云阙城里等了你整整三百年。'],
    [
      '洛水仙',
      '天门崩裂之后，妖邪四起，昔日的英雄也都散落人间。你可愿与我一同上路，把他们寻回来？',
      { answers: ['义不容辞！', '我只是个凡人……'] },
    ],
    ['洛水仙', '好气魄！和当年一模一样。'],
    ['洛水仙', '凡人又如何？英雄们认的是你的心，可不是你的修为。'],
    ['洛水仙', '不好，城外的青竹林里有妖气！已有三位英雄赶来相助，我们快走！', { shakes: true }],
  ],
  [story.firstWin]: [
    ['洛水仙', '首战告捷！不过这只是一只探路的小妖，林子深处还有更厉害的。'],
    ['洛水仙', '我们需要更多伙伴。城中的封将台能唤回散落的英雄，先回去一趟吧。'],
  ],
  [story.ambush]: [
    ['山魈', '哪里来的小辈，竟敢闯我青竹林！', { shakes: true }],
    ['洛水仙', '是埋伏！别慌，先稳住阵脚，我已经放出了求援的纸鹤。'],
  ],
  [story.helper]: [
    ['后羿', '纸鹤我收到了。几只山妖而已，也敢在此放肆？', { shakes: true }],
    ['洛水仙', '是射日的后羿！援军已到，这一战赢定了。'],
  ],
  [story.farewell]: [
    ['洛水仙', '招募、升级、装备、历练，你都已经学会了。'],
    ['洛水仙', '往后的路，就由你自己来走。竹海妖王还在第十关等着你，我们天门再会！'],
  ],
};

/**
 * Counts on through all the stories, because their lines share one table and need distinct ids.
 */
let lastId = 0;

function rowsOf(plotId: number, lines: readonly Line[]) {
  return lines.map(([name, intro, { shakes, answers } = {}], index) => {
    const id = ++lastId;
    // True for the line right after a question. A question needs at least three lines after it,
    // two replies and the one where they meet, or the first reply would point outside its story.
    const isFirstReply = lines[index - 1]?.[2]?.answers !== undefined;
    return {
      id,
      plotId,
      name,
      intro,
      jumpWhether: shakes ? 1 : 0,
      sound: '0',
      leftImage: `image/SkillIcon/halfimage${speakers[name]}.png`,
      rightImage: '0',
      nextId: index === lines.length - 1 ? -1 : id + (isFirstReply ? 2 : 1),
      ...(answers && { choiceWhether: 1, choiceFirst: answers[0], choiceSecond: answers[1] }),
      ...(answers && { choiceFirstNextId: id + 1, choiceSecondNextId: id + 2 }),
    };
  });
}

export const rows: Rows = {
  plotConfig: Object.entries(stories).flatMap(([plotId, lines]) => rowsOf(Number(plotId), lines)),
};
