/**
 * The two places on a hero's screen for what other areas put on him. Each enters itself in its `start.ts`:
 *
 *     heroSlots.artifact = { events: [MsgCMD.ARTIFACT_DRESS_MSG], lookOf: (hero) => ({ name: '…' }), open(hero) { … } };
 *
 * Their red dots are those of `heroRedDots`.
 */
import type { EventId } from '../../../core/Message.ts';
import type { HBox } from '../../../engine/Box.ts';
import type { Image } from '../../../engine/Image.ts';
import type { Label } from '../../../engine/Label.ts';
import type { Node } from '../../../engine/Node.ts';
import { Contents } from '../../../ui/Contents.ts';
import { showSkeleton } from '../../common/showSkeleton.ts';
import type { HeroInfo } from '../HeroInfo.ts';
import { getStarNum } from '../limits.ts';
import { showStars } from './heroStage.ts';

export interface SlotLook {
  /** Stands below the slot, also when it is empty. */
  name: string;
  quality?: number;
  /** The thing, about 160 high with its foot at the origin. Without it the slot is empty. */
  skeleton?: string;
  level?: number;
  stars?: number;
  /** He has the thing, but it isn't active yet. */
  isLocked?: boolean;
}

interface SlotOffer {
  /** After these events the slot, the attributes and the power are drawn anew. */
  events: readonly EventId[];
  /** Nothing while the feature is closed, or for a hero who can't have the thing. */
  lookOf(hero: HeroInfo): SlotLook | undefined;
  open(hero: HeroInfo): void;
  /** Opens where the thing is improved; a task of ascension leads there. */
  build?(hero: HeroInfo): void;
}

/** The relic and the exclusive artifact. */
export const heroSlots: { artifact?: SlotOffer; exclusive?: SlotOffer } = {};

interface SlotNodes {
  box: Node;
  ground: Image;
  figure: Node;
  lock: Image;
  level: Label;
  stars: HBox;
  name: Label;
  red: Image;
}

const STARS_IN_STAGE = 5;

export function showSlot(nodes: SlotNodes, look: SlotLook | undefined, isRed: boolean): void {
  nodes.box.visible = look !== undefined;
  const { name = '', quality = 0, skeleton = '', level = 0, stars = 0, isLocked = false } = look ?? {};
  showSkeleton(nodes.figure, skeleton);
  nodes.ground.skin = skeleton || isLocked ? Contents.getQualityBg(0) : 'PublicImage/img_big_add.png';
  nodes.figure.alpha = isLocked ? 0.5 : 1;
  nodes.lock.visible = isLocked;
  Object.assign(nodes.level, { text: `+${level}`, visible: level > 0 });
  Object.assign(nodes.name, { text: name, color: Contents.nameColour(quality, 1) });
  nodes.stars.visible = stars > 0;
  showStars(nodes.stars, getStarNum(stars), Math.ceil(stars / STARS_IN_STAGE));
  nodes.red.visible = isRed;
}
