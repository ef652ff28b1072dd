import { sceneNode } from '../../../ui/views/scenes.ts';
import type { PropParsingTools } from '../items/PropParsingTools.ts';

/** What an icon says beside picture and count. */
export interface Marks {
  /** Picture of the sign on shards. */
  shard: string;
  stars: number;
  /** A few words at the corner. */
  tag: string;
}

export function marksOf({ debrisImg, star, isActivity, chance_id, chance, times }: PropParsingTools): Marks {
  const words = [isActivity && '活动', chance || (chance_id === 1 && '概率'), times > 1 && `${times}倍`];
  return { shard: debrisImg, stars: star, tag: words.filter(Boolean).join('') };
}

const TAG = 56;
const TAG_EDGES = 22;
const NONE: Marks = { shard: '', stars: 0, tag: '' };

/** The signs on an icon. Most icons have none, so they stand in a scene of their own. */
export class IconMarks extends sceneNode('PublicIcon/PublicIconMarks') {
  show({ shard, stars, tag }: Marks = NONE): void {
    this.x_debrisImg.skin = shard;
    this.x_starImg.skin = stars > 0 ? `image/HeroStarts/herostarts${stars}.png` : '';
    this.x_tag.visible = tag !== '';
    this.x_tagLab.text = tag;
    const right = this.x_tag.x + this.x_tag.width;
    this.x_tag.width = Math.max(TAG, this.x_tagLab.textWidth + TAG_EDGES);
    this.x_tag.x = right - this.x_tag.width;
    this.x_lockImg.visible = false;
    this.x_redImg.visible = false;
  }
}
