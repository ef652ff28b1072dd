import type { PlayerCard } from '../../game/battle/leads.ts';

/** How many fields follow the name: sex, server, fashion, an unused one, frame, mount, mount skin, power. */
const AFTER_NAME = 8;

/** The player who holds a place, as the sides of a fight name him: "user:name:sex:server:…"; none for a guard. */
export function readGuard(text: string): PlayerCard | undefined {
  if (!text) return undefined;
  const fields = text.split(':');
  const [sexId = 0, , fashion = 0, , , mount = 0, mountSkinId = 0] = fields.slice(-AFTER_NAME).map(Number);
  // A name may hold colons.
  const name = fields.slice(1, -AFTER_NAME).join(':');
  return { userId: Number(fields[0]), name, sexId, fashion, mount, mountSkinId };
}
