import {
  canRenderLoop,
  chunkArray,
  createArray,
  createTimeArr,
  filterObjectArray,
  getItemsListByKey,
  insertArray,
  isEmpty,
  normalizeToArray,
  pushObj,
  removeArrayObjectById,
  updateArray,
  valuesFromMultipleFields,
} from './lists'

const list = [
  { id: 1, name: 'a' },
  { id: 2, name: 'b' },
  { id: 3, name: 'c' },
]

it('tells what holds something', () => {
  expect([[1], [], { a: 1 }, null, undefined, 'ab'].map(canRenderLoop)).toEqual([true, ...Array(5).fill(false)])
  expect([null, '', [], {}, 0, false, [0], new Date()].map(isEmpty)).toEqual([
    true,
    true,
    true,
    true,
    ...Array(4).fill(false),
  ])
  expect([normalizeToArray(list), normalizeToArray({ id: 1 }), normalizeToArray(undefined)]).toEqual([
    list,
    [{ id: 1 }],
    [],
  ])
})

it('cuts, fills and changes lists without touching the one given', () => {
  expect(chunkArray([1, 2, 3, 4, 5], 2)).toEqual([[1, 2], [3, 4], [5]])
  expect(createArray(3, 5)).toEqual([3, 4, 5])
  expect(createTimeArr([{ time: '08:00' }, { time: '09:00' }, { time: '10:00' }, { time: '11:00' }])).toEqual([
    [{ time: '08:00' }, { time: '09:00' }, { time: '10:00' }],
    [{ time: '11:00' }, { hide: true }, { hide: true }],
  ])
  expect(insertArray(list, 1, { id: 9, name: 'x' }).map(({ id }) => id)).toEqual([1, 9, 2, 3])
  expect(updateArray(list, { id: 2, name: 'x' })[1]).toEqual({ id: 2, name: 'x' })
  expect(pushObj(undefined, list[0])).toEqual([list[0]])
  expect(pushObj(list, list)).toHaveLength(6)
  expect(removeArrayObjectById(list, [1, 3])).toEqual([list[1]])
  expect(list).toHaveLength(3)
})

it('finds elements by their fields', () => {
  expect(getItemsListByKey(list, [3, '1', 1], 'id').map(({ id }) => id)).toEqual([3, 1])
  expect(getItemsListByKey(list, null, 'id')).toEqual([])
  expect(filterObjectArray(list, 'name', [{ code: 'c' }, { code: 'a' }], 'code').map(({ id }) => id)).toEqual([1, 3])
  const values = { battery_serial_id_10: 'j', battery_serial_id_2: 'b', battery_serial_id_3: '', battery_serial: 'x' }
  expect(valuesFromMultipleFields(values, 'battery_serial_id').map(({ value }) => value)).toEqual(['b', 'j'])
})
