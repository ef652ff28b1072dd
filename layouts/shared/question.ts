import { box, button, image, label, type Names, type Part, piece, popup, richText, type Scene } from '../kit/index.ts';

type Role = 'title' | 'room' | 'words' | 'yes' | 'no' | 'tickBox' | 'tick' | 'tickWords';

interface QuestionOptions {
  /** Has a box to tick for "don't ask again". */
  tick?: boolean;
  /** The name by which the tutorial finds the button that says yes. */
  guide?: string;
  names?: Names<Role>;
  /** What stands above the words. */
  above?: readonly Part[];
}

const WIDTH = 488;

type TickRole = 'tickBox' | 'tick' | 'tickWords';

/** A box to tick in the middle of a pop-up. */
export function tickLine(node: (role: TickRole, make: (as: string) => Part) => Part, words: string): Part {
  const parts = [
    image('', 'SetUser/checkBox.png', { kind: 'checkBox', x: 0, y: 0, w: 40 }),
    node('tick', (as) =>
      image(as, 'SetUser/tick.png', { kind: 'tick', x: 0, y: 0, w: 40, hidden: true, sample: true }),
    ),
    node('tickWords', (as) => label(as, words, { tone: 'caption', x: 50, y: 10 })),
  ];
  return node('tickBox', (as) => box(as, parts, { centerX: 0, touch: true }));
}

/** A pop-up that asks for yes or no; its view extends `Question`. It grows with long words. */
export function question({ tick = false, guide = '', names, above = [] }: QuestionOptions = {}): Scene {
  const node = piece('question', names);
  const words = node('words', (as) =>
    richText(as, '是否花费 50 元宝，购买一次挑战次数并立即扫荡本关？', {
      size: 24,
      color: '#2f3534',
      align: 'center',
      wraps: true,
      w: WIDTH - 16,
      centerX: 0,
      centerY: 0,
    }),
  );
  return popup(
    {
      title: { as: names?.title ?? '', role: 'question.title', text: '提示' },
      foot: [
        node('no', (as) => button(as, 'blue', '取消')),
        node('yes', (as) => button(as, 'yellow', '确定', { name: guide })),
      ],
    },
    [
      ...above,
      node('room', (as) => box(as, [words], { w: WIDTH, h: tick ? 88 : 112 })),
      ...(tick ? [tickLine(node, '本次登录不再提示')] : []),
    ],
  );
}

/** The question with a tick, under the node names that its views share. */
export const questionWithTick = (guide = ''): Scene =>
  question({
    tick: true,
    guide,
    names: {
      title: 'x_lab0',
      words: 'x_lab1',
      yes: 'x_okBtn',
      no: 'x_qxBtn',
      tickBox: 'x_gouBg',
      tick: 'x_gou',
      tickWords: 'x_txLab',
    },
  });
