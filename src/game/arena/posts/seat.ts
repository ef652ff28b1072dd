/*
 * Draws the holder of a post on a seat, and a player's head that can be tapped. Both work without
 * a player too: a vacant post gets substitute words and pictures, and a tap on it shows a hint.
 */
import { digitalConversion } from '../../../core/numberFormats.ts';
import { getInstance } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Image } from '../../../engine/Image.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { type SeatNodes, showFigure } from '../../common/podium.ts';
import { nameWithServer } from '../../common/rankRow.ts';
import type { HeadUi } from '../../player/HeadUi.ts';
import { headOfRival, type RivalSource } from '../rival/ArenaEmenyInfo.ts';

export type PostSeatNodes = Omit<SeatNodes, 'area' | 'likeBox'> & { title: Image };

const posts = () => getInstance('OfficePostService');

/** Draws a `postSeat`: the post's title, its holder and his likes. */
export function showPostSeat(seat: PostSeatNodes, postId: number): void {
  const holder = posts().getPlayerByGz(postId);
  seat.title.skin = Table.get('postConfig', postId)?.titleShow ?? '';
  seat.name.text = holder ? nameWithServer(holder) : T.ARENA_LAB3;
  seat.vacant.visible = !holder;
  if (holder) showFigure(seat.figure, { ...holder, mount: holder.mountId, mountHxStage: holder.mountStage, title: 0 });
  else seat.figure.clear();
  // Picture 3 means that the holder can still be liked. A refusal and a vacant post both give
  // picture 4.
  seat.like.skin = `OfficePost/OfficePost_${holder && !posts().likeRefusal(holder.userId) ? 3 : 4}.png`;
  seat.likes.text = digitalConversion(holder?.supportNum ?? 0, true);
  // The tap keeps the holder found above, so the seat must be drawn again when the post changes
  // hands; otherwise the like would go to the former holder.
  onTap(seat.like, () => (holder ? posts().zan(holder.userId) : TipsControl.show(T.OFFICEPOST16)));
}

/** Shows a player's head. A tap on it shows the player. */
export function showPlayerHead(head: HeadUi, player: RivalSource | undefined): void {
  const look = () =>
    player ? getInstance('FriendService').targetUser(player.userId) : TipsControl.show(T.OFFICEPOST17);
  head.initHead(player ? headOfRival(player) : 'OfficePost/nobody.png', player?.frameId ?? 0, true, head, look);
}
