/**
 * Announcements of completed tasks, in which {0} takes the task's name.
 */
export const texts = {
  TASK_OK: '任务完成：{0}',
  TASK_OK_BRANCH: '成就达成：{0}',
  TASK_OK_REALM: '境界任务完成：{0}',
};
