import { getInstance, registerView } from '../../core/registry.ts';
import { TxtContents as T } from '../../core/texts.ts';
import type { Label } from '../../engine/Label.ts';
import type { Node } from '../../engine/Node.ts';
import { spaced } from '../../engine/text/spaced.ts';
import { cutOut, lowerPlate } from '../../ui/tools/cutOut.ts';
import { BaseSmallPanel } from '../../ui/views/BaseSmallPanel.ts';
import type { AwardStrip } from './AwardStrip.ts';
import type { SceneWith } from './scenesWith.ts';

interface PreviewNodes {
  title: Label;
  note: Label;
  ground: Node;
  awards: AwardStrip;
}

export interface Preview {
  award: string;
  title?: string;
  /** A line above the things, such as how to earn them. */
  note?: string;
}

/** Shows what an award holds, in a pop-up as high as that needs. A feature's own scene is made with `awardPreview`. */
export class AwardPreview extends BaseSmallPanel {
  declare readonly preview: PreviewNodes;

  constructor(
    { award, title = T.AWARD_PREVIEW, note = '' }: Preview,
    scene: SceneWith<{ preview: PreviewNodes }> = 'PublicPanel/AwardPreview',
  ) {
    super(scene, undefined);
    const { awards, ground } = this.preview;
    this.preview.title.text = spaced(title);
    this.preview.note.text = note;
    awards.show(award);
    const spare = Math.max(0, awards.height - awards.iconsHeight);
    awards.height -= spare;
    lowerPlate(this, ground, spare);
    if (!note) cutOut(this, ground.y, ground.y - this.preview.note.y);
  }
}
registerView('AwardPreview', AwardPreview);

/**
 * Shows what an award holds, on the usual scene.
 *
 *     previewAward({ award: row.award, title: T.AWARDS, note: T.WHEN_WON });
 */
export const previewAward = (preview: Preview): void =>
  getInstance('ViewControl').addSmallPanel(new AwardPreview(preview));
