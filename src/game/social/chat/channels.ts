import type { texts } from '../texts.ts';

const CHAT_RECEIVE = 1000320;
const CHAT_GUILD = 200210;
const GUILD_WELCOME = 1000323;
const CHAT_PARIVATE = 200211;
const CHAT_SYSTEM = 200212;
const CHAT_CROSS_SERVER = 200213;

interface ChannelRecord {
  /** The channel's number in lines, requests and storage keys. The chats of contests have 6, 7, 8 and 10. */
  id: number;
  name: keyof typeof texts;
  pushes: readonly number[];
  /** Whether the channel's lines come back from the device. If not, the server tells them after each login. */
  isRestored: boolean;
}

/** The chat's channels, in the order of their tabs. */
const records = {
  world: { id: 1, name: 'SHIJIE', pushes: [CHAT_RECEIVE], isRestored: true },
  crossServer: { id: 5, name: 'KUAFU', pushes: [CHAT_CROSS_SERVER], isRestored: false },
  guild: { id: 2, name: 'GONGHUI', pushes: [CHAT_GUILD, GUILD_WELCOME], isRestored: true },
  private: { id: 3, name: 'SILIAO', pushes: [CHAT_PARIVATE], isRestored: true },
  system: { id: 4, name: 'XITONG', pushes: [CHAT_SYSTEM], isRestored: true },
} as const satisfies Record<string, ChannelRecord>;

type Records = typeof records;
export const channels = Object.values(records);
/** In the order of their numbers. */
export const channelsById = channels.toSorted((a, b) => a.id - b.id);
export type Channel = Records[keyof Records]['id'];
export type SpokenChannel = Exclude<Channel, Records['system']['id']>;

/** The channels' numbers, by name. */
export const channel = Object.fromEntries(Object.entries(records).map(([name, { id }]) => [name, id])) as {
  readonly [Name in keyof Records]: Records[Name]['id'];
};

export const channelOf = (id: Channel): (typeof channels)[number] => channels.find((it) => it.id === id)!;

/** A flag for each channel, at the place of its number - 1. */
export function channelFlags(isOn: (id: Channel) => boolean): boolean[] {
  const flags: boolean[] = [];
  for (const { id } of channels) flags[id - 1] = isOn(id);
  return flags;
}
