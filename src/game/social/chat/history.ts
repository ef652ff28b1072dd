/** What the chat keeps on the device, for each player on each server. */
import { getStorage, setStorage } from '../../../core/edition.ts';
import { getInstance } from '../../../core/registry.ts';
import { isKept, storeSoon } from '../../../engine/storage.ts';
import { type Channel, channel } from './channels.ts';
import { knownFields, readJson } from './json.ts';
import { type ChatLine, type Partner, spokenLine, systemLine } from './lines.ts';

/** The beginning of all storage keys that belong to one player on one server. */
export function getUseIdAndService(): string {
  const { user_id, serverId } = getInstance('UserDataModel');
  return `${user_id}_${serverId}_`;
}

/** A list isn't cut to fewer entries than this, even if the device has no room for them. */
const FEWEST = 50;

/** Keeps a list whose newest part stands last. When the device is full, the older half goes. */
export function storeList(word: string, list: readonly unknown[]): void {
  const key = getUseIdAndService() + word;
  storeSoon(key, () => {
    setStorage(key, JSON.stringify(list));
    for (let { length } = list; length > FEWEST && !isKept(key); ) {
      length = Math.max(FEWEST, Math.floor(length / 2));
      setStorage(key, JSON.stringify(list.slice(-length)));
    }
  });
}
export function storedList(word: string): unknown[] {
  const stored = readJson(getStorage(getUseIdAndService() + word));
  return Array.isArray(stored) ? stored : [];
}

const storedRecords = (word: string): object[] =>
  storedList(word).filter((it) => typeof it === 'object' && it !== null);

export const storePartners = (partners: readonly Partner[]): void => storeList('ChatPartners', partners);
export const storedPartners = (): Partner[] =>
  storedRecords('ChatPartners').map((it) => knownFields(it, { userId: 0, name: '', fashion: 0, sex: 0, frameId: 0 }));

export function storeLines(cmd: Channel, lines: readonly ChatLine[]): void {
  const reduced = lines.map((it) =>
    it.cmd === channel.system ? { cmd, text: it.text, jumpType: it.jumpType ?? 0 } : it,
  );
  storeList(`ChatMsg${cmd}`, reduced);
}

export function storedLines(cmd: Channel): ChatLine[] {
  return storedRecords(`ChatMsg${cmd}`).map((record) => {
    if (cmd === channel.system) return systemLine(knownFields(record, { text: '', jumpType: 0 }));
    const { sectWar } = knownFields(record, { sectWar: '' });
    return { ...spokenLine(cmd, record), ...(sectWar && { sectWar }) };
  });
}
