export type Order = 'priceAsc' | 'priceDesc'

/** The reports that can be read as a table and exported. Their ids are too long for numbers. */
export const REPORTS = [{ id: '1530161823474655261', name: '交易项目情况', code: '13' }]
