import { circleFindAllByType, getIndustryList } from '@/domain/services/dictionaries'
import type { FieldConfig } from '@/forms/kinds'
import { from, type FieldRule } from '@/forms/rules'

/** Fields that several applications ask for. */
export const INDUSTRY: FieldConfig = { treeNodeKey: 'dictCode', propsLabel: 'dictName' }
export const INDUSTRIES: FieldRule = { load: { industries: getIndustryList }, treeData: from('industries') }

export const REGIONS: FieldRule = { load: { regions: circleFindAllByType }, options: from('regions') }

/** The scope of business, copied from the licence. It can be long. */
export const SCOPE: FieldConfig = { maxlength: 5000 }
