/** What the client reads at its start; `host` is the address under which the browser reached the stand-in. */
export const settingsFor = (host: string, isQuiet = false) => ({
  deploy: {
    source: 'BT_MEROLKVET',
    version: '1.0.0',
    vday: '.231123',
    zippName: 'Config/Config.zipp',
    wsHead: 'ws://',
    httpHead: 'http://',
    serviceName: '/login/',
    scale: 1,
    isProto: true,
    isDebug: false,
    isDebugTable: false,
    fightIsDebug: false,
    isNotGuide: false,
    isQuiet,
    maxRound: 15,
  },
  channel: {
    ip: host,
    feedBackIp: `${host}/tavex_log/`,
    activityIp: `${host}/`,
  },
  resources: '/res/',
  timeZone: Intl.DateTimeFormat().resolvedOptions().timeZone,
  pages: {
    reportService: `http://${host}`,
    appid: 'herorealmweb1',
    /** "?phone=true" leads to the game's own page on a desktop too. */
    phoneParameter: 'phone',
    browserTip: '/channel/browsers.html',
  },
});
