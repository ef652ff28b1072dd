import { getInstance } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { lookAtPlayer } from '../../common/lookAtPlayer.ts';
import type { HeadUi } from '../../player/HeadUi.ts';
import type { Racer } from './standings.ts';

/** How a place shows who holds it. */
export interface Face {
  name: string;
  headImg: string;
  /** The picture behind the head; while nobody holds the place, a question mark. */
  headImg1: string;
  frameId: number;
}

const isPlayer = ({ userId }: Racer): boolean => userId === getInstance('UserDataModel').user_id;

/** The player is shown as he looks now, not as the list knows him. */
export function faceOf(racer: Racer | null | undefined): Face {
  if (!racer) return { name: T.ARENA_LAB3, headImg: '', headImg1: 'PublicImage/img_wenHao.png', frameId: 0 };
  const player = getInstance('UserDataModel');
  const isOwn = isPlayer(racer);
  return {
    name: `S${racer.serverId}.${racer.name}`,
    headImg: isOwn ? player.getMyHead() : getInstance('LeadActorService').getHeadImage(racer.fashion, racer.sexId),
    headImg1: 'PublicImage/img_head_bg.png',
    frameId: isOwn ? player.dressHeadFrame : racer.frameId,
  };
}

export function mountOf(racer: Racer): [mountId: number, stage: number] {
  const ridden = isPlayer(racer) ? getInstance('MountService').getMountRideId() : undefined;
  return ridden ? [ridden.mountId, ridden.mountHxStage] : [racer.mountId, racer.mountStage];
}

/** A tap on the head shows who it is. */
export function showFace(head: HeadUi, racer: Racer | undefined): void {
  const { headImg, frameId, headImg1 } = faceOf(racer);
  head.initHead(headImg, frameId, true, head, () => lookAtPlayer(racer?.userId), headImg1);
}
