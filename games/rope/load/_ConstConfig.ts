/** What the screens' packages are like. */
export const _ConstConfig = { PUI: { packageFileExtension: 'bin' } } as const;
