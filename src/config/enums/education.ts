export const CourseTypeEnum = {
  None: 'none',
  公开课: '公开课',
  继续教育: '继续教育',
  安全教育: '安全教育',
  政策法规: '政策法规',
  岗前培训: '岗前培训',
  两类学习人员: '两类学习人员',
  违章学习: '违章学习',
  警示教育: '警示教育',
  初培理论培训: '初培理论培训',
  安全例会: '安全例会',
  从业资格培训: '从业资格培训',
  事故案例学习: '事故案例学习',
} as const;
export type CourseTypeEnum = (typeof CourseTypeEnum)[keyof typeof CourseTypeEnum];

export const LearnPlanStatusEnum = {
  None: 'none',
  未开始: '未开始',
  已完成: '已完成',
  进行中: '进行中',
  已过期: '已过期',
} as const;
export type LearnPlanStatusEnum = (typeof LearnPlanStatusEnum)[keyof typeof LearnPlanStatusEnum];

export const LearnPlanTypeEnum = { None: 'none', 安全计划: '安全计划', 学习计划: '学习计划' } as const;
export type LearnPlanTypeEnum = (typeof LearnPlanTypeEnum)[keyof typeof LearnPlanTypeEnum];
