import { offerRefresh, onPullDown, onSecondChance, useQuery } from '@/kit'
import { readParams } from './params'
import type { Loads, Parts } from './parts'
import { useContent } from './useContent'
import { useTask } from './useTask'

export type LoadedRecord = ReturnType<typeof useRecord<any, any>>

/** A business record with its parts, and whether the person may decide on it. */
export function useRecord<Main, More extends Parts<Main>>(
  description: Loads<Main, More>,
  { detailProps, offersDecision = true }: { detailProps?: object; offersDecision?: boolean },
) {
  const opened = readParams(detailProps ? {} : useQuery(), detailProps)
  // A screen inside another one shows a record of its host's task, which the host has asked about.
  const ownTask = detailProps ? {} : opened
  const isForDecision = !!ownTask.taskId && offersDecision
  const { shown, isRead, load, retry } = useContent(description, { opened, detailProps, isForDecision })
  const task = useTask(ownTask, offersDecision, isRead)

  function reload(): Promise<void> {
    void task.check()
    return load()
  }
  onPullDown(reload)
  // At the end of a login nothing could be loaded.
  offerRefresh((returned) => returned && reload())
  onSecondChance(() => {
    const { record, missing, fault } = shown.value
    if (record !== undefined && (missing.size || fault)) void retry()
  })
  return { shown, task, reload, retry }
}
