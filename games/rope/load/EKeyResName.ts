/** Kinds of files; each lies in a folder of its own. */
export const EKeyResName = {
  RootRes: 'res',
  ConfigJson: 'ConfigJson',
  Font: 'Font',
  PUI: 'PUI',
  SceneJson: 'SceneJson',
  Other: 'Other',
  icon: 'icon',
  img: 'img',
  music: 'music',
  sound: 'sound',
  skin: 'skin',
} as const;
