import { expect, test } from 'vitest'
import { getAllLeafNodePathValue, getNodeByValuePath } from './trees'
import { makeTreeByLeafNode } from './unread'

const keys = { value: 'id', children: 'childInfo' }
const tree = [{ id: 'A', childInfo: [{ id: 'B' }, { id: 'C' }] }, { id: 'D' }, { id: 'E', childInfo: [] }]

test('each leaf has one way to it', () => {
  expect(getAllLeafNodePathValue(keys, tree)).toEqual([['A', 'B'], ['A', 'C'], ['D']])
  expect(getAllLeafNodePathValue(keys)).toEqual([])
})

test.each([
  [['A'], 'A'],
  [['A', 'B'], 'B'],
  [['A', 'X'], undefined],
  [['D', 'X'], 'D'],
  [['X'], undefined],
  [[], undefined],
])('the way %o leads to %s', (path, id) => {
  expect(getNodeByValuePath(keys, tree, path)?.id).toBe(id)
})

test('a part of a tree leads to some of its leaves', () => {
  expect(makeTreeByLeafNode(keys, tree, ['C', 'D'])).toEqual([{ id: 'A', childInfo: [{ id: 'C' }] }, { id: 'D' }])
  expect(makeTreeByLeafNode(keys, tree, ['A'])).toEqual([])
})
