import { awardStrip, inset, label, type Names, type Part, piece, popup, type Scene } from '../kit/index.ts';

interface PreviewOptions {
  /** Rows of five that it has room for; a cut one shows that there is more. */
  rows?: number;
  names?: Names<'title' | 'note' | 'awards'>;
  foot?: Part[];
}

/** A pop-up that shows what a chest or a stage will give; its view extends `AwardPreview`. */
export function awardPreview({ rows = 3.4, names, ...more }: PreviewOptions = {}): Scene {
  const node = piece('preview', names);
  const awards = node('awards', (as) =>
    awardStrip(as, { rows, named: true, pack: 'middle', sample: Math.floor(5 * rows) }),
  );
  return popup({ ...more, w: 640, title: { as: names?.title ?? '', role: 'preview.title', text: '奖励预览' } }, [
    node('note', (as) => label(as, '活跃度达到 100 可领取以下奖励', { size: 22, tone: 'caption', align: 'center' })),
    inset(awards, { role: 'preview.ground' }),
  ]);
}
