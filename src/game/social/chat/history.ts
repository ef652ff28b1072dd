/** What the chat keeps on the device, for each player on each server. */
import { getStorage, setStorage } from '../../../core/edition.ts';
import { getInstance } from '../../../core/registry.ts';
import { isKept } from '../../../engine/storage.ts';
import { type Channel, channel } from './channels.ts';
import { knownFields, readJson } from './json.ts';
import { type ChatLine, type Partner, spokenLine, systemLine } from './lines.ts';

/** Begins the keys of what is kept on the device for one player on one server. */
export function getUseIdAndService(): string {
  const { user_id, serverId } = getInstance('UserDataModel');
  return `${user_id}_${serverId}_`;
}

/** False when the device has no room for it. */
export function storeList(word: string, list: readonly unknown[]): boolean {
  const key = getUseIdAndService() + word;
  setStorage(key, JSON.stringify(list));
  return isKept(key);
}
export function storedList(word: string): unknown[] {
  const stored = readJson(getStorage(getUseIdAndService() + word));
  return Array.isArray(stored) ? stored : [];
}

const storedRecords = (word: string): object[] =>
  storedList(word).filter((it) => typeof it === 'object' && it !== null);

export const storePartners = (partners: readonly Partner[]): boolean => storeList('ChatPartners', partners);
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
