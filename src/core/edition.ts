/** What differs from edition to edition. */
import { readStored, store } from '../engine/storage.ts';
import { deploy, type SDKSource } from './deploy.ts';
import { TxtCoreContents } from './frameTexts.ts';

const names: Partial<Record<SDKSource, keyof typeof TxtCoreContents & `GAMENAME${number}`>> = {
  QQ_MIN_GAME: 'GAMENAME3',
  QQ_XINGYOUH5: 'GAMENAME3',
  QQ_XINYUEAPP: 'GAMENAME3',
  QQ_TXSPH5: 'GAMENAME3',
  JUHE_PIRROWELH5: 'GAMENAME4',
  BT_MEROL: 'GAMENAME5',
  BT_MEROLKVET: 'GAMENAME5',
};

/** The game's name. */
export const getSourceName = (): string => TxtCoreContents[names[deploy.source] ?? 'GAMENAME1'];

/** This platform keeps a record for each key, with the text in it. */
const keepsRecords = (): boolean => deploy.source === 'ALI';

/** A text kept on this device; an empty one when there is none. What belongs to a player has their id in its key. */
export function getStorage(key: string): string {
  const stored = readStored(key);
  if (!stored || !keepsRecords()) return stored;
  try {
    return (JSON.parse(stored) as { data?: string } | null)?.data ?? '';
  } catch {
    return '';
  }
}
export function setStorage(key: string, text: string): void {
  store(key, keepsRecords() ? JSON.stringify({ data: text }) : text);
}
