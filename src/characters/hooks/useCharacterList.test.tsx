import { QueryClientProvider } from '@tanstack/react-query'
import { act, renderHook, waitFor } from '@testing-library/react'
import { queryClient } from '@/core/queryClient'
import { wait } from '@/core/wait'
import { TimeLimitError } from '@/core/withTimeLimit'
import { needCharacterList } from '../characterListQuery'
import { CharacterService } from '../characterService'
import { useCharacterList } from './useCharacterList'

test('whoever waits for the characters goes on after a failed read, also while they are asked for again', async () => {
  const read = jest.spyOn(CharacterService, 'getActiveCharacters').mockRejectedValue(new TimeLimitError())
  const { result } = renderHook(useCharacterList, {
    wrapper: ({ children }) => <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>,
  })
  expect(result.current.isLoading).toBe(true)
  await waitFor(() => expect(result.current.isLoading).toBe(false))
  read.mockReturnValue(new Promise(() => {}))
  await act(async () => {
    void needCharacterList()
    await wait(50)
  })
  expect(read).toHaveBeenCalledTimes(2)
  expect(result.current.isLoading).toBe(false)
})
