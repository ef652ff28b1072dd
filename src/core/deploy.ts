import { timeLimit } from '../engine/timeLimit.ts';

/** The channels and platforms for which the client is built. */
export const SDKSource = {
  QQ_MIN_GAME: 'QQ_MIN_GAME',
  QQ_XINGYOUH5: 'QQ_XINGYOUH5',
  QQ_XINYUEAPP: 'QQ_XINYUEAPP',
  QQ_TXSPH5: 'QQ_TXSPH5',
  JUHE_PIRROWELH5: 'JUHE_PIRROWELH5',
  BT_MEROL: 'BT_MEROL',
  BT_MEROLKVET: 'BT_MEROLKVET',
  ZELWA: 'ZELWA',
  VIVO_MIN_GAME: 'VIVO_MIN_GAME',
  HUAWEI_MIN_GAME: 'HUAWEI_MIN_GAME',
  ALI: 'ALI',
  WEB: 'WEB',
  YN: 'YN',
} as const;
export type SDKSource = (typeof SDKSource)[keyof typeof SDKSource];

/** The settings of this build. They stay as the page found them, but for `scale`. */
export const deploy = {
  source: SDKSource.BT_MEROLKVET as SDKSource,
  version: '1.0.0',
  /** Date of the resources: a point and six digits. */
  vday: '.231123',
  /** Path of the design tables among the resources. */
  zippName: 'Config/Config.zipp',
  /** What addresses of the game server and of web services begin with. */
  wsHead: 'ws://',
  httpHead: 'http://',
  /** Path of the login service on its host; ends in "/". */
  serviceName: '/login/',
  /** Share of a tall screen's extra height that the stage takes, 0 to 1. The player may change it. */
  scale: 1,
  /** Requests are sent in binary form, otherwise as JSON. */
  isProto: true,
  /** Shows the debug bar. */
  isDebug: false,
  /** Every look into the design tables finds nothing. */
  isDebugTable: false,
  /** Battles write down what they do. */
  fightIsDebug: false,
  /** The tutorial doesn't force the player. */
  isNotGuide: false,
  /** No pop-up comes by itself. */
  isQuiet: false,
  /** The most rounds of a battle whose fight type has no limit of its own; 0: the usual limit. */
  maxRound: 0,

  /** The player has reached a point of the first hours. Browser and benchmarks show these marks on their time line. */
  setBiType(point: number): void {
    performance.mark(`point ${point}`);
  },
};

/** Where the client finds its services and files. */
export const settings = {
  deploy,
  channel: {
    /** Host of the login service. */
    ip: '',
    /** Host and path of the log service. */
    feedBackIp: '',
    /** Host and path of the channel's own activities. */
    activityIp: '',
  },
  /** What the paths of resource files begin with. */
  resources: 'res/',
  /** The servers' time zone, such as "Asia/Shanghai". Without it, days and hours are those of the player's device. */
  timeZone: '',
};

type Given = { [K in keyof typeof settings]?: Partial<(typeof settings)[K]> };

/** Ms in which the settings have to be there. */
const PATIENCE = 10_000;

/** Reads the file beside the page that says all this. Nothing else may start before. */
export async function readSettings(path = '/settings.json'): Promise<void> {
  const response = await fetch(path, { cache: 'no-cache', signal: timeLimit(PATIENCE) }).catch((error: Error) => {
    throw new Error(`${path}: ${error.message}`);
  });
  if (!response.ok) throw new Error(`${path}: status ${response.status}`);
  const given = (await response.json().catch(() => {
    throw new Error(`${path}: no JSON`);
  })) as Given;
  Object.assign(deploy, given.deploy);
  Object.assign(settings.channel, given.channel);
  settings.resources = given.resources ?? settings.resources;
  settings.timeZone = given.timeZone ?? settings.timeZone;
}
