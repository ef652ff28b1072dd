type Texts = Readonly<Record<string, string | readonly string[]>>;
/** A text's type is `string` and not its words, because a table for another language or edition may replace it. */
type Open<T extends Texts> = { [K in keyof T]: T[K] extends string ? string : readonly string[] };

const operations = {
  /** Puts the texts of another table in place of the built-in ones. Labels on the screen keep theirs. */
  init(table: Texts): void {
    Object.assign(this, table);
  },
  /** For translators: writes every text that the other table lacks to the console. */
  getTargetNot(other: Texts): void {
    const missing = Object.entries(this).filter(([key, text]) => typeof text === 'string' && !other[key]);
    console.log(missing.map(([key, text]) => `static ${key}:string="${text}";\n`).join(''));
  },
};

export const textTable = <T extends Texts>(texts: T) => ({ ...texts, ...operations }) as Open<T> & typeof operations;

/** The texts of `src/core/` and `src/ui/`, kept apart so that the first screen doesn't wait for the game's texts. */
export const TxtCoreContents = textTable({
  TIME_OUT: '请求超时：',
  COUNTED: '战斗结果已生效',
  STILL_ASKED: '上次的请求还在处理中，请稍候',
  NUM_WAN: '万',
  NUM_YI: '亿',
  NIAN: '年',
  YUE: '月',
  RI: '日',
  DAY: '天',
  HOUR: '小时',
  FEN: '分',
  MINUTE: '分钟',
  SECOND: '秒',
  QIAN: '前',
  LOGIN1: '新',
  CLICK_CLOSE: '点击空白处关闭',
  CLICK_FAST: '点击过快',
  HUODONGWEIKAIQI: '活动未开启',
  GAMENAME1: '云阙集',
  GAMENAME3: '云阙集：群英',
  GAMENAME4: '云阙群英传',
  GAMENAME5: '云阙集',
});
