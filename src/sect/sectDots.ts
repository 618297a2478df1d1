/** The red dots of the sect. Its red packets, its duels and the alliance war have their own. */
export const SectDot = {
  ALL: 'lyDFMain_lyZMMain',
  SACRIFICE: 'lyDFMain_lyZMMain_lyZMZhuDian_lyZMJisi',
  APPLICATIONS: 'lyDFMain_lyZMMain_lyZMZhuDian_GL_SQ',
  BOSS: 'lyDFMain_lyZMMain_lyZMDC',
  MAGIC: 'lyDFMain_lyZMMain_lyZMMagic',
  OWN_ASSIST: 'lyDFMain_lyZMMain_lyZMAssist_self',
  OTHERS_ASSIST: 'lyDFMain_lyZMMain_lyZMAssist_other',
  BARGAIN: 'lyDFMain_lyZMMain_lyZMBargainirg',
  BUILDING: 'lyDFMain_lyZMMain_lyZMBuild_JZ',
  WAR_TASKS: 'lyDFMain_lyZMMain_lyZMWarMain_lyZMWarTask',
  WAR_WARNING: 'lyDFMain_lyZMMain_lyZMWarMain_warning',
} as const;
