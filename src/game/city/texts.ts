export const texts = {
  NEEDPLAYERLV: '解锁等级：',
  NEEDMXLV: '通关解锁：',
  NEEDDAY: '开服第{0}天解锁',
} as const;
