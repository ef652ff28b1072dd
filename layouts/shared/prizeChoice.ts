/** A pop-up in which the player chooses one of several prizes; its view extends `PrizeChoice`. */
import { button, inset, label, list, type Names, type Part, piece, popup, type Scene } from '../kit/index.ts';

interface ChoiceOptions {
  title: string;
  /** Says what is chosen. */
  prompt: string;
  /** Below the prizes. */
  hint?: string;
  h?: number;
  names?: Names<'title' | 'prompt' | 'hint' | 'list' | 'no' | 'yes'>;
}

export function prizeChoice({ title, prompt, hint, h = 540, names }: ChoiceOptions): Scene {
  const node = piece('choice', names);
  const line = (role: 'prompt' | 'hint', words: string): Part =>
    node(role, (as) => label(as, words, { style: 'caption', align: 'center' }));
  const prizes = node('list', (as) =>
    list(as, { cell: 'LuckyCard/LuckyCardList', columns: 5, gap: 0, gapY: 4, empty: '没有可选择的奖励' }),
  );
  return popup(
    {
      title: { as: names?.title ?? '', role: 'choice.title', text: title },
      w: 640,
      h,
      foot: [node('no', (as) => button(as, 'blue', '取消')), node('yes', (as) => button(as, 'yellow', '确定'))],
    },
    [line('prompt', prompt), inset(prizes, { pad: 4 }), ...(hint ? [line('hint', hint)] : [])],
  );
}
