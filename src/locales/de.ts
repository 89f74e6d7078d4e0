import auth from './de/auth.json'
import common from './de/common.json'
import conversation from './de/conversation.json'
import course from './de/course.json'
import feedback from './de/feedback.json'
import lessons from './de/lessons.json'
import profile from './de/profile.json'
import review from './de/review.json'
import settings from './de/settings.json'
import video from './de/video.json'

export default { common, auth, settings, profile, course, lessons, conversation, video, feedback, review }
