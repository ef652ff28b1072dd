import type { Image } from '../../../engine/Image.ts';
import type { Label } from '../../../engine/Label.ts';

/** The nodes of a `guildBadge`. */
export interface BadgeNodes {
  ground: Image;
  mark: Label;
}

export const badgePicture = (colour: number): string => `Guild/frame${colour || 1}.png`;

/** A guild's badge: its colour with its mark. */
export function showBadge(
  { ground, mark }: BadgeNodes,
  { colour, identification }: { colour: number; identification: string },
): void {
  ground.skin = badgePicture(colour);
  mark.text = identification;
}
